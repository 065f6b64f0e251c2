package android.content;

import java.util.HashMap;
import java.util.Map;

// Outlives the app, by the name of its file.
class Kept implements SharedPreferences {
    private static final Map<String, Kept> files = new HashMap<>();
    private final Map<String, String> values = new HashMap<>();

    static Kept named(String name) { return files.computeIfAbsent(name, unused -> new Kept()); }
    public String getString(String key, String otherwise) { return values.getOrDefault(key, otherwise); }
    public Editor edit() {
        Map<String, String> changes = new HashMap<>();
        return new Editor() {
            public Editor putString(String key, String value) {
                changes.put(key, value);
                return this;
            }
            public void apply() {
                values.putAll(changes);
                values.values().removeIf(value -> value == null);
            }
        };
    }
}
