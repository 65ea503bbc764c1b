package app.player;

import android.webkit.CookieManager;
import android.webkit.WebStorage;
import androidx.webkit.CookieManagerCompat;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.io.File;
import java.util.ArrayList;
import java.util.List;

/** Deletes what web pages have saved on the phone. The app's own page and all external pages share one storage. */
@CapacitorPlugin(name = "PageStorage")
public class PageStoragePlugin extends Plugin {

    private final CookieManager cookies = CookieManager.getInstance();

    /** Deletes the cookies of one site. */
    @PluginMethod
    public void deleteCookies(PluginCall call) {
        String url = call.getString("url");
        for (String cookie : cookiesOf(url)) cookies.setCookie(url, cookie + "; max-age=0");
        cookies.flush();
        call.resolve();
    }

    /** Deletes everything but the cookies of the site at `url`, if there is one. */
    @PluginMethod
    public void deleteAll(PluginCall call) {
        String url = call.getString("url");
        List<String> kept = url == null ? new ArrayList<>() : cookiesOf(url);
        // Android can only delete all cookies. It runs these calls one after the other, so no request finds the store empty.
        cookies.removeAllCookies(null);
        for (String cookie : kept) cookies.setCookie(url, cookie);
        cookies.flush();
        WebStorage.getInstance().deleteAllData();
        // Photos that the app has not read, and documents that the player has opened.
        File cache = getContext().getCacheDir();
        deleteFiles(cache);
        deleteFiles(new File(cache, "inappbrowser-downloads"));
        call.resolve();
    }

    /** In the format of the header "Set-Cookie". */
    private List<String> cookiesOf(String url) {
        List<String> found = new ArrayList<>();
        // Android names a domain for each cookie. Only with a dot before it, the cookie is also for the subdomains.
        for (String cookie : CookieManagerCompat.getCookieInfo(cookies, url)) {
            found.add(cookie.replaceFirst("(?i); domain=[^.;][^;]*", ""));
        }
        return found;
    }

    /** Not those in other folders: the web view is using them. */
    private static void deleteFiles(File folder) {
        File[] files = folder.listFiles(File::isFile);
        if (files == null) return;
        for (File file : files) file.delete();
    }
}
