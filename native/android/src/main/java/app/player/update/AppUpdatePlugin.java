package app.player.update;

import android.app.DownloadManager;
import android.app.PendingIntent;
import android.content.BroadcastReceiver;
import android.content.Context;
import android.content.Intent;
import android.content.IntentFilter;
import android.content.pm.PackageInstaller;
import android.database.Cursor;
import android.net.Uri;
import android.os.Build;
import android.os.Handler;
import android.os.Looper;
import android.os.ParcelFileDescriptor;
import androidx.core.content.ContextCompat;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;
import java.io.FileNotFoundException;
import java.io.IOException;
import java.io.InputStream;
import java.io.OutputStream;

/** Downloads and installs new versions of the app. */
@CapacitorPlugin(name = "AppUpdate")
public class AppUpdatePlugin extends Plugin {

    private final Handler handler = new Handler(Looper.getMainLooper());
    private DownloadManager downloads;
    private String statusAction;
    private long downloadId;
    private PluginCall installCall;

    private final BroadcastReceiver statusReceiver = new BroadcastReceiver() {
        @Override
        public void onReceive(Context context, Intent status) {
            onInstallStatus(status);
        }
    };

    @Override
    public void load() {
        downloads = (DownloadManager) getContext().getSystemService(Context.DOWNLOAD_SERVICE);
        statusAction = getContext().getPackageName() + ".INSTALL_STATUS";
        IntentFilter filter = new IntentFilter(statusAction);
        ContextCompat.registerReceiver(getContext(), statusReceiver, filter, ContextCompat.RECEIVER_NOT_EXPORTED);
    }

    @Override
    protected void handleOnDestroy() {
        getContext().unregisterReceiver(statusReceiver);
    }

    /** Android's download service resumes after a lost connection, checks the length, and sends no cookies of the site. */
    @PluginMethod
    public void download(PluginCall call) {
        try {
            if (downloadId != 0) downloads.remove(downloadId);
            DownloadManager.Request request = new DownloadManager.Request(Uri.parse(call.getString("url")));
            downloadId = downloads.enqueue(request.setMimeType("application/vnd.android.package-archive"));
            reportProgress(downloadId, call);
        } catch (RuntimeException failure) {
            call.reject(failure.getMessage());
        }
    }

    private void reportProgress(long id, PluginCall call) {
        try (Cursor row = downloads.query(new DownloadManager.Query().setFilterById(id))) {
            if (row == null || !row.moveToFirst()) {
                call.reject("The download was cancelled");
                return;
            }
            JSObject progress = new JSObject();
            progress.put("received", numberIn(row, DownloadManager.COLUMN_BYTES_DOWNLOADED_SO_FAR));
            progress.put("total", numberIn(row, DownloadManager.COLUMN_TOTAL_SIZE_BYTES));
            notifyListeners("progress", progress);
            long status = numberIn(row, DownloadManager.COLUMN_STATUS);
            if (status == DownloadManager.STATUS_SUCCESSFUL) {
                call.resolve();
            } else if (status == DownloadManager.STATUS_FAILED) {
                call.reject("The download failed: " + numberIn(row, DownloadManager.COLUMN_REASON));
                downloads.remove(id);
            } else {
                handler.postDelayed(() -> reportProgress(id, call), 300);
            }
        } catch (RuntimeException failure) {
            // This also runs from a timer, where an exception would end the app.
            call.reject(failure.getMessage());
        }
    }

    private static long numberIn(Cursor row, String column) {
        return row.getLong(row.getColumnIndexOrThrow(column));
    }

    @PluginMethod
    public void install(PluginCall call) {
        new Thread(() -> {
            try {
                installPackage(call);
            } catch (FileNotFoundException failure) {
                // Android may delete the package if the phone runs out of space.
                call.reject(failure.getMessage(), "PACKAGE_MISSING");
            } catch (IOException | RuntimeException failure) {
                call.reject(failure.getMessage());
            }
        }).start();
    }

    private void installPackage(PluginCall call) throws IOException {
        PackageInstaller installer = getContext().getPackageManager().getPackageInstaller();
        PackageInstaller.SessionParams params = new PackageInstaller.SessionParams(
            PackageInstaller.SessionParams.MODE_FULL_INSTALL
        );
        // Android then rejects the package of any other app, or one with another signature.
        params.setAppPackageName(getContext().getPackageName());
        int id = installer.createSession(params);
        try (PackageInstaller.Session session = installer.openSession(id)) {
            try (
                InputStream file = new ParcelFileDescriptor.AutoCloseInputStream(downloads.openDownloadedFile(downloadId));
                OutputStream copy = session.openWrite("package", 0, -1)
            ) {
                byte[] buffer = new byte[65536];
                for (int length = file.read(buffer); length >= 0; length = file.read(buffer)) copy.write(buffer, 0, length);
                session.fsync(copy);
            }
            installCall = call;
            // Android adds the status to the intent, so the intent must be mutable.
            int flags = Build.VERSION.SDK_INT >= Build.VERSION_CODES.S ? PendingIntent.FLAG_MUTABLE : 0;
            Intent status = new Intent(statusAction).setPackage(getContext().getPackageName());
            session.commit(PendingIntent.getBroadcast(getContext(), id, status, flags).getIntentSender());
        } catch (IOException | RuntimeException failure) {
            installer.abandonSession(id);
            throw failure;
        }
    }

    private void onInstallStatus(Intent status) {
        int code = status.getIntExtra(PackageInstaller.EXTRA_STATUS, PackageInstaller.STATUS_FAILURE);
        if (code == PackageInstaller.STATUS_PENDING_USER_ACTION) {
            getActivity().startActivity(status.getParcelableExtra(Intent.EXTRA_INTENT));
            return;
        }
        if (installCall == null) return;
        // If the player cancels, there is no error: the update can be started again.
        if (code == PackageInstaller.STATUS_SUCCESS || code == PackageInstaller.STATUS_FAILURE_ABORTED) installCall.resolve();
        else installCall.reject(status.getStringExtra(PackageInstaller.EXTRA_STATUS_MESSAGE));
        installCall = null;
    }
}
