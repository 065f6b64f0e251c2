package android.view;

public class View {
    public int bars, background;

    public void setSystemUiVisibility(int flags) { bars = flags; }
    public void setBackgroundColor(int color) { background = color; }
}
