// Touches, mouse, keys and gamepad. Whatever comes in waits for the next frame, so a tap that began and ended
// between two frames isn't lost, and a test plays with the same calls as a thumb.
// Places are in units of Screen: y runs down from the upper left.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/Math.h"

union SDL_Event;

// Letters and digits are their own small character: Key('k').
enum class Key : int {
    Backspace = 8,
    Enter = 13,
    Escape = 27,
    Space = 32,
    Delete = 127,
    F1 = 0x4000003A,
    Right = 0x4000004F,
    Left = 0x40000050,
    Down = 0x40000051,
    Up = 0x40000052,
};

enum class TouchPhase { Began, Moved, Stationary, Ended, Canceled };

struct Touch {
    int finger;
    Vector2 position, movement;
    TouchPhase phase;
};

class Input {
public:
    // ---- What a frame can ask
    // The first finger on the glass, or the mouse.
    static bool IsPointerDown() { return pointerDown; }  // went down in this frame
    static bool IsPointerUp() { return pointerUp; }
    static Vector2 PointerPosition() { return pointerPosition; }
    static const std::vector<Touch>& Touches() { return touches; }

    static bool IsKeyDown(Key key);  // went down in this frame
    static bool IsKeyHeld(Key key);
    static bool IsBackDown();  // the phone's back key, or Escape
    // Where WASD, arrows and a gamepad's stick point: x right, y up, at most 1 long.
    static Vector2 Steering();

    // ---- In the order it happened, for the interface
    struct PointerEvent {
        enum Kind { Down, Move, Up, Cancel, Wheel } kind;
        int finger;
        Vector2 position;
        float wheel = 0;
    };
    static const std::vector<PointerEvent>& PointerEvents() { return pointerEvents; }
    static const std::string& TypedText() { return typedText; }
    static const std::vector<Key>& PressedKeys() { return pressedKeys; }  // held ones repeat
    // A reader of the typed text takes its letters: in this frame they steer nobody and are no commands.
    static void TakeLetters();

    // ---- From outside: the window, or a test
    static void Handle(const SDL_Event& event);
    static void PointerDown(Vector2 position, int finger = 0);
    static void PointerMove(Vector2 position, int finger = 0);
    static void PointerUp(Vector2 position, int finger = 0);
    static void Tap(Vector2 position) { PointerDown(position), PointerUp(position); }
    static void Wheel(Vector2 position, float steps);
    static void PressKey(Key key);
    static void ReleaseKey(Key key);
    static void Type(std::string_view text);
    // A bot's thumb: holds until the next call; a zero vector lets go.
    static void Steer(Vector2 direction) { scriptedSteering = direction; }
    // Turns the waiting events into this frame's input.
    static void BeginFrame();
    static void Reset();

private:
    struct KeyEvent {
        Key key;
        bool isDown;
    };
    static void LetGo();  // what is let go while another program has the keys would stay down for ever
    static void Take(const PointerEvent& event);
    static void Take(const KeyEvent& event);

    static inline std::vector<PointerEvent> waitingPointers, pointerEvents;
    static inline std::vector<KeyEvent> waitingKeys;
    static inline std::string waitingText, typedText;
    static inline std::vector<Touch> touches;
    static inline std::vector<Key> heldKeys, newKeys, pressedKeys;
    static inline bool pointerDown = false, pointerUp = false;
    static inline Vector2 pointerPosition{0}, stick{0}, scriptedSteering{0};
};
