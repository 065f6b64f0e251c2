# The game's window on a phone: one web view that fills the screen and shows the page that came with the app.
.class public final Lorg/hospital/game/GameActivity;
.super Landroid/app/Activity;

.field private page:Landroid/webkit/WebView;

.method public constructor <init>()V
    .registers 1
    invoke-direct {p0}, Landroid/app/Activity;-><init>()V
    return-void
.end method

.method protected onCreate(Landroid/os/Bundle;)V
    .registers 5
    invoke-super {p0, p1}, Landroid/app/Activity;->onCreate(Landroid/os/Bundle;)V

    new-instance v0, Landroid/webkit/WebView;
    invoke-direct {v0, p0}, Landroid/webkit/WebView;-><init>(Landroid/content/Context;)V
    iput-object v0, p0, Lorg/hospital/game/GameActivity;->page:Landroid/webkit/WebView;
    const v1, -0xb56f3e # the page's blue, #4a90c2: white would flash before it is there
    invoke-virtual {v0, v1}, Landroid/webkit/WebView;->setBackgroundColor(I)V

    invoke-virtual {v0}, Landroid/webkit/WebView;->getSettings()Landroid/webkit/WebSettings;
    move-result-object v1
    const/4 v2, 0x1
    invoke-virtual {v1, v2}, Landroid/webkit/WebSettings;->setJavaScriptEnabled(Z)V
    const/4 v2, 0x0
    invoke-virtual {v1, v2}, Landroid/webkit/WebSettings;->setMediaPlaybackRequiresUserGesture(Z)V

    new-instance v1, Lorg/hospital/game/PackedPage;
    invoke-direct {v1, p0}, Lorg/hospital/game/PackedPage;-><init>(Landroid/app/Activity;)V
    invoke-virtual {v0, v1}, Landroid/webkit/WebView;->setWebViewClient(Landroid/webkit/WebViewClient;)V
    new-instance v1, Lorg/hospital/game/Phone;
    invoke-direct {v1, p0}, Lorg/hospital/game/Phone;-><init>(Landroid/app/Activity;)V
    const-string v2, "phone"
    invoke-virtual {v0, v1, v2}, Landroid/webkit/WebView;->addJavascriptInterface(Ljava/lang/Object;Ljava/lang/String;)V

    invoke-virtual {p0, v0}, Lorg/hospital/game/GameActivity;->setContentView(Landroid/view/View;)V
    const-string v1, "https://hospital.invalid/hospital.html" # exists nowhere, see PackedPage
    invoke-virtual {v0, v1}, Landroid/webkit/WebView;->loadUrl(Ljava/lang/String;)V
    return-void
.end method

# The system's bars come back with every other window. A swipe shows them for a moment.
.method public onWindowFocusChanged(Z)V
    .registers 4
    invoke-super {p0, p1}, Landroid/app/Activity;->onWindowFocusChanged(Z)V
    iget-object v0, p0, Lorg/hospital/game/GameActivity;->page:Landroid/webkit/WebView;
    const/16 v1, 0x1706 # immersive, sticky; layout stable and below both bars; both bars hidden
    invoke-virtual {v0, v1}, Landroid/webkit/WebView;->setSystemUiVisibility(I)V
    return-void
.end method

# The page hears of both as of a browser's window that is hidden and shown: no sound, and no time passes.
.method protected onPause()V
    .registers 2
    iget-object v0, p0, Lorg/hospital/game/GameActivity;->page:Landroid/webkit/WebView;
    invoke-virtual {v0}, Landroid/webkit/WebView;->onPause()V
    invoke-super {p0}, Landroid/app/Activity;->onPause()V
    return-void
.end method

.method protected onResume()V
    .registers 2
    invoke-super {p0}, Landroid/app/Activity;->onResume()V
    iget-object v0, p0, Lorg/hospital/game/GameActivity;->page:Landroid/webkit/WebView;
    invoke-virtual {v0}, Landroid/webkit/WebView;->onResume()V
    return-void
.end method

# Or the page would go on without its window.
.method protected onDestroy()V
    .registers 2
    invoke-super {p0}, Landroid/app/Activity;->onDestroy()V
    iget-object v0, p0, Lorg/hospital/game/GameActivity;->page:Landroid/webkit/WebView;
    invoke-virtual {v0}, Landroid/webkit/WebView;->destroy()V
    return-void
.end method

# The game decides what the back key does.
.method public onBackPressed()V
    .registers 4
    iget-object v0, p0, Lorg/hospital/game/GameActivity;->page:Landroid/webkit/WebView;
    const-string v1, "goBack()"
    const/4 v2, 0x0
    invoke-virtual {v0, v1, v2}, Landroid/webkit/WebView;->evaluateJavascript(Ljava/lang/String;Landroid/webkit/ValueCallback;)V
    return-void
.end method
