# Answers the page from the files that came with the app, at an address that exists nowhere. So it has an origin of its
# own, and browsers compile its program while it arrives.
.class final Lorg/hospital/game/PackedPage;
.super Landroid/webkit/WebViewClient;

.field private final activity:Landroid/app/Activity;

.method constructor <init>(Landroid/app/Activity;)V
    .registers 2
    invoke-direct {p0}, Landroid/webkit/WebViewClient;-><init>()V
    iput-object p1, p0, Lorg/hospital/game/PackedPage;->activity:Landroid/app/Activity;
    return-void
.end method

# None for what isn't there.
.method public shouldInterceptRequest(Landroid/webkit/WebView;Landroid/webkit/WebResourceRequest;)Landroid/webkit/WebResourceResponse;
    .registers 7
    invoke-interface {p2}, Landroid/webkit/WebResourceRequest;->getUrl()Landroid/net/Uri;
    move-result-object v0
    invoke-virtual {v0}, Landroid/net/Uri;->getLastPathSegment()Ljava/lang/String;
    move-result-object v0
    if-eqz v0, :missing
    :begin
    iget-object v1, p0, Lorg/hospital/game/PackedPage;->activity:Landroid/app/Activity;
    invoke-virtual {v1}, Landroid/app/Activity;->getAssets()Landroid/content/res/AssetManager;
    move-result-object v1
    invoke-virtual {v1, v0}, Landroid/content/res/AssetManager;->open(Ljava/lang/String;)Ljava/io/InputStream;
    move-result-object v1
    :end
    .catch Ljava/io/IOException; {:begin .. :end} :missing
    invoke-static {v0}, Lorg/hospital/game/PackedPage;->typeOf(Ljava/lang/String;)Ljava/lang/String;
    move-result-object v0
    new-instance v2, Landroid/webkit/WebResourceResponse;
    const/4 v3, 0x0 # no letters are named: a program with such a type isn't compiled while it arrives
    invoke-direct {v2, v0, v3, v1}, Landroid/webkit/WebResourceResponse;-><init>(Ljava/lang/String;Ljava/lang/String;Ljava/io/InputStream;)V
    return-object v2
    :missing
    const/4 v0, 0x0
    return-object v0
.end method

.method private static typeOf(Ljava/lang/String;)Ljava/lang/String;
    .registers 3
    const-string v0, ".html"
    invoke-virtual {p0, v0}, Ljava/lang/String;->endsWith(Ljava/lang/String;)Z
    move-result v0
    const-string v1, "text/html"
    if-nez v0, :found
    const-string v0, ".js"
    invoke-virtual {p0, v0}, Ljava/lang/String;->endsWith(Ljava/lang/String;)Z
    move-result v0
    const-string v1, "text/javascript"
    if-nez v0, :found
    const-string v0, ".wasm"
    invoke-virtual {p0, v0}, Ljava/lang/String;->endsWith(Ljava/lang/String;)Z
    move-result v0
    const-string v1, "application/wasm"
    if-nez v0, :found
    const-string v1, "application/octet-stream"
    :found
    return-object v1
.end method

# A phone that is short of memory ends the page first. The app goes with it, and begins anew when the player returns.
.method public onRenderProcessGone(Landroid/webkit/WebView;Landroid/webkit/RenderProcessGoneDetail;)Z
    .registers 4
    iget-object v0, p0, Lorg/hospital/game/PackedPage;->activity:Landroid/app/Activity;
    invoke-virtual {v0}, Landroid/app/Activity;->finish()V
    const/4 v0, 0x1
    return v0
.end method
