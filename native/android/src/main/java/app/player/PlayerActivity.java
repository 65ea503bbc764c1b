package app.player;

import android.graphics.Color;
import android.os.Build;
import android.os.Bundle;
import androidx.activity.EdgeToEdge;
import androidx.activity.SystemBarStyle;
import com.getcapacitor.BridgeActivity;

/** Extends the app's page behind the system bars. */
public class PlayerActivity extends BridgeActivity {

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.Q) {
            EdgeToEdge.enable(this);
        } else {
            // By default Android 8 and 9 get a white navigation bar, but the buttons on it are white too.
            SystemBarStyle transparent = SystemBarStyle.dark(Color.TRANSPARENT);
            EdgeToEdge.enable(this, transparent, transparent);
        }
        super.onCreate(savedInstanceState);
    }
}
