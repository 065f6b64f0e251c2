package android.content;

import android.content.res.AssetManager;
import java.io.File;

public class Context {
    public static File folder = new File("/");

    public AssetManager getAssets() { return new AssetManager(); }
    public SharedPreferences getSharedPreferences(String name, int mode) { return Kept.named(name); }
    public File getFilesDir() { return folder; }
}
