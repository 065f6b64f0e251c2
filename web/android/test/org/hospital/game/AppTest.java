package org.hospital.game;

import android.content.Context;
import android.content.res.AssetManager;
import android.net.Uri;
import android.webkit.WebResourceResponse;
import android.webkit.WebView;
import java.io.File;
import java.lang.reflect.Method;
import java.util.Arrays;

// The app's own classes between small stand-ins for the phone's: AppTest FOLDER, where the page's files lie. The stand-ins
// have the names and types that phones have, so a call that no phone knows ends this with a missing method.
public final class AppTest {
    private static void expect(Object wanted, Object found) {
        if (!wanted.equals(found)) throw new AssertionError("wanted " + wanted + ", found " + found);
    }

    private static GameActivity start() {
        GameActivity app = new GameActivity();
        app.onCreate(null);
        app.onResume();
        app.onWindowFocusChanged(true);
        return app;
    }

    // As the page calls them: by name.
    private static Object ask(WebView page, String name, Object... words) throws Exception {
        Object phone = page.objects.get("phone");
        Method method = Arrays.stream(phone.getClass().getMethods()).filter(one -> one.getName().equals(name)).findFirst().get();
        return method.invoke(phone, words);
    }

    private static String typeOf(WebView page, String address) throws Exception {
        WebResourceResponse answer = page.client.shouldInterceptRequest(page, () -> Uri.parse(address));
        if (answer == null) return "none";
        expect(true, answer.content.read() >= 0);
        return answer.type + (answer.letters == null ? "" : "; charset=" + answer.letters);
    }

    public static void main(String[] words) throws Exception {
        AssetManager.folder = new File(words[0]);
        GameActivity app = start();
        WebView page = (WebView) app.content;
        expect(true, page.hasScripts && !page.waitsForTouch);
        expect(0xff4a90c2, page.background);
        expect(0x1000 | 0x400 | 0x200 | 0x100 | 0x4 | 0x2, page.bars);

        expect("text/html", typeOf(page, page.address));
        String own = page.address.replace("hospital.html", "");
        String[][] files = {{"page.js?1", "text/javascript"}, {"hospital.wasm?1", "application/wasm"},
            {"hospital.data", "application/octet-stream"}, {"favicon.ico", "none"}, {"", "none"}};
        for (String[] file : files) expect(file[1], typeOf(page, own + file[0]));

        expect(true, ask(page, "write", "hospital", "{\"gem\":\"i5\"}"));
        expect(true, ask(page, "write", "other", "gone soon"));
        expect(true, ask(page, "write", "other", null));
        WebView next = (WebView) start().content;
        expect("{\"gem\":\"i5\"}", ask(next, "read", "hospital"));
        expect(true, ask(next, "read", "other") == null);
        Context.folder = new File("/proc"); // has no room
        expect(false, ask(next, "write", "hospital", "{}"));

        app.onBackPressed();
        expect("goBack()", page.asked);
        app.onPause();
        expect("hidden", page.state);
        app.onResume();
        expect("shown", page.state);
        ask(page, "quit");
        expect(true, app.isFinished);
        app.onDestroy();
        expect("gone", page.state);
        expect("create resume focus pause resume destroy ", app.heard);

        GameActivity killed = start();
        WebView itsPage = (WebView) killed.content;
        expect(true, itsPage.client.onRenderProcessGone(itsPage, null) && killed.isFinished);
    }
}
