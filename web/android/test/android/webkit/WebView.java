package android.webkit;

import android.content.Context;
import android.view.View;
import java.util.HashMap;
import java.util.Map;

public class WebView extends View {
    public final Map<String, Object> objects = new HashMap<>();
    public String address, asked, state = "shown";
    public boolean hasScripts, waitsForTouch = true;
    public WebViewClient client;

    public WebView(Context context) { }
    public WebSettings getSettings() {
        return new WebSettings() {
            public void setJavaScriptEnabled(boolean isOn) { hasScripts = isOn; }
            public void setMediaPlaybackRequiresUserGesture(boolean isOn) { waitsForTouch = isOn; }
        };
    }
    public void setWebViewClient(WebViewClient client) { this.client = client; }
    public void addJavascriptInterface(Object object, String name) { objects.put(name, object); }
    public void loadUrl(String address) { this.address = address; }
    public void evaluateJavascript(String script, ValueCallback<String> answer) { asked = script; }
    public void onPause() { state = "hidden"; }
    public void onResume() { state = "shown"; }
    public void destroy() { state = "gone"; }
}
