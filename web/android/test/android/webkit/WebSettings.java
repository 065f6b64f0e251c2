package android.webkit;

public abstract class WebSettings {
    public abstract void setJavaScriptEnabled(boolean isOn);
    public abstract void setMediaPlaybackRequiresUserGesture(boolean isOn);
}
