package android.net;

public abstract class Uri {
    public abstract String getLastPathSegment();

    public static Uri parse(String address) {
        String path = java.net.URI.create(address).getPath();
        return new Uri() {
            public String getLastPathSegment() { return path.length() < 2 ? null : path.substring(path.lastIndexOf('/') + 1); }
        };
    }
}
