package app.player;

import android.os.SystemClock;
import android.webkit.RenderProcessGoneDetail;
import android.webkit.WebView;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.WebViewListener;
import com.getcapacitor.annotation.CapacitorPlugin;

/**
 * Loads the app's page again after Android has ended the process that renders it, for example because a game used too much
 * memory. By default the whole app would end with it.
 */
@CapacitorPlugin(name = "WebViewRecovery")
public class WebViewRecoveryPlugin extends Plugin {

    private static final long MIN_INTERVAL = 10_000;

    // Static, because the activity and its plugins are created anew.
    private static long recoveredAt = -MIN_INTERVAL;
    private static boolean isRecovering;

    @Override
    public void load() {
        // The page gets the event as soon as it listens.
        if (isRecovering) notifyListeners("recovery", new JSObject(), true);
        isRecovering = false;
        getBridge().addWebViewListener(
            new WebViewListener() {
                @Override
                public boolean onRenderProcessGone(WebView webView, RenderProcessGoneDetail detail) {
                    long now = SystemClock.elapsedRealtime();
                    // A page that has crashed twice within 10 s would crash again, so the app ends.
                    if (now - recoveredAt < MIN_INTERVAL) return false;
                    recoveredAt = now;
                    isRecovering = true;
                    getActivity().recreate();
                    return true;
                }
            }
        );
    }
}
