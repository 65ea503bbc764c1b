package app.player;

import android.content.Intent;
import android.graphics.Color;
import android.os.Build;
import android.os.Bundle;
import androidx.activity.EdgeToEdge;
import androidx.activity.SystemBarStyle;
import com.getcapacitor.BridgeActivity;

/** Extends the app's page behind the system bars, and opens the page of a tapped message only once. */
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
        // When the player returns to an app that has ended, Android repeats the intent of the first start, with the message
        // that was tapped then. If there is a saved state and the player taps a new message, `onNewIntent` gets that one.
        boolean isFromHistory = (getIntent().getFlags() & Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0;
        if (isFromHistory || savedInstanceState != null) setIntent(new Intent());
        super.onCreate(savedInstanceState);
    }
}
