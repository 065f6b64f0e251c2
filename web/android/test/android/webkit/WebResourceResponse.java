package android.webkit;

import java.io.InputStream;

public class WebResourceResponse {
    public final String type, letters;
    public final InputStream content;

    public WebResourceResponse(String type, String letters, InputStream content) {
        this.type = type;
        this.letters = letters;
        this.content = content;
    }
}
