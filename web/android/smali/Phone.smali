# The page knows it as `phone`. The profile gets a file of the app's own, written anew a tenth of a second
# after each change and before the app is left: players swipe games away, and a browser's storage reaches the disk only
# once a minute.
.class public final Lorg/hospital/game/Phone;
.super Ljava/lang/Object;

.field private final activity:Landroid/app/Activity;
.field private final kept:Landroid/content/SharedPreferences;

.method constructor <init>(Landroid/app/Activity;)V
    .registers 4
    invoke-direct {p0}, Ljava/lang/Object;-><init>()V
    iput-object p1, p0, Lorg/hospital/game/Phone;->activity:Landroid/app/Activity;
    const-string v0, "profile"
    const/4 v1, 0x0 # for the app alone
    invoke-virtual {p1, v0, v1}, Landroid/app/Activity;->getSharedPreferences(Ljava/lang/String;I)Landroid/content/SharedPreferences;
    move-result-object v0
    iput-object v0, p0, Lorg/hospital/game/Phone;->kept:Landroid/content/SharedPreferences;
    return-void
.end method

.method public read(Ljava/lang/String;)Ljava/lang/String;
    .registers 4
    .annotation runtime Landroid/webkit/JavascriptInterface;
    .end annotation
    iget-object v0, p0, Lorg/hospital/game/Phone;->kept:Landroid/content/SharedPreferences;
    const/4 v1, 0x0
    invoke-interface {v0, p1, v1}, Landroid/content/SharedPreferences;->getString(Ljava/lang/String;Ljava/lang/String;)Ljava/lang/String;
    move-result-object v0
    return-object v0
.end method

# No text removes it. False when the phone is full: the file is written later than this answers.
.method public write(Ljava/lang/String;Ljava/lang/String;)Z
    .registers 7
    .annotation runtime Landroid/webkit/JavascriptInterface;
    .end annotation
    iget-object v0, p0, Lorg/hospital/game/Phone;->kept:Landroid/content/SharedPreferences;
    invoke-interface {v0}, Landroid/content/SharedPreferences;->edit()Landroid/content/SharedPreferences$Editor;
    move-result-object v0
    invoke-interface {v0, p1, p2}, Landroid/content/SharedPreferences$Editor;->putString(Ljava/lang/String;Ljava/lang/String;)Landroid/content/SharedPreferences$Editor;
    invoke-interface {v0}, Landroid/content/SharedPreferences$Editor;->apply()V

    iget-object v0, p0, Lorg/hospital/game/Phone;->activity:Landroid/app/Activity;
    invoke-virtual {v0}, Landroid/app/Activity;->getFilesDir()Ljava/io/File;
    move-result-object v0
    invoke-virtual {v0}, Ljava/io/File;->getUsableSpace()J
    move-result-wide v0
    const-wide/32 v2, 0x100000 # a megabyte
    cmp-long v0, v0, v2
    if-ltz v0, :full
    const/4 v0, 0x1
    return v0
    :full
    const/4 v0, 0x0
    return v0
.end method

.method public quit()V
    .registers 2
    .annotation runtime Landroid/webkit/JavascriptInterface;
    .end annotation
    iget-object v0, p0, Lorg/hospital/game/Phone;->activity:Landroid/app/Activity;
    invoke-virtual {v0}, Landroid/app/Activity;->finish()V
    return-void
.end method
