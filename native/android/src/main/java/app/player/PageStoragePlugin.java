package app.player;

import android.webkit.WebStorage;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;

/** Deletes what all web pages have saved on the phone, also the app's own page. */
@CapacitorPlugin(name = "PageStorage")
public class PageStoragePlugin extends Plugin {

    @PluginMethod
    public void deleteAll(PluginCall call) {
        WebStorage.getInstance().deleteAllData();
        call.resolve();
    }
}
