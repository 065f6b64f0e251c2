package android.app;

import android.content.Context;
import android.os.Bundle;
import android.view.View;

public class Activity extends Context {
    public View content;
    public String heard = ""; // the calls that reached the phone's own part of it
    public boolean isFinished;

    protected void onCreate(Bundle state) { heard += "create "; }
    protected void onPause() { heard += "pause "; }
    protected void onResume() { heard += "resume "; }
    protected void onDestroy() { heard += "destroy "; }
    public void onWindowFocusChanged(boolean hasFocus) { heard += "focus "; }
    public void onBackPressed() { heard += "back "; }
    public void setContentView(View view) { content = view; }
    public void finish() { isFinished = true; }
}
