#include "engine/Input.h"

#include <SDL2/SDL.h>

#include <algorithm>
#include <cmath>
#include <optional>

#include "engine/interface/Screen.h"

static_assert(int(Key::Up) == SDLK_UP && int(Key::F1) == SDLK_F1 && int(Key::Delete) == SDLK_DELETE);

namespace {
constexpr float kStickRest = 0.18f;  // worn sticks never come back to the very middle
constexpr Key kBack = Key(SDLK_AC_BACK);

bool Contains(const std::vector<Key>& keys, Key key) { return std::ranges::find(keys, key) != keys.end(); }

bool IsOver(const Touch& touch) {
    return touch.phase == TouchPhase::Ended || touch.phase == TouchPhase::Canceled;
}

// Mouse places come in the window's own points, which may be coarser than pixels.
Vector2 FromWindow(uint32_t windowId, int x, int y) {
    int width = 0, height = 0;
    if (SDL_Window* window = SDL_GetWindowFromID(windowId)) SDL_GetWindowSize(window, &width, &height);
    if (width <= 0 || height <= 0) return Vector2(x, y) / Screen::PixelsPerUnit();
    return Vector2(float(x) / float(width), float(y) / float(height)) * Screen::Size();
}

void TakeMouseButton(const SDL_MouseButtonEvent& button) {
    if (button.which == SDL_TOUCH_MOUSEID || button.button != SDL_BUTTON_LEFT) return;
    Vector2 at = FromWindow(button.windowID, button.x, button.y);
    button.type == SDL_MOUSEBUTTONDOWN ? Input::PointerDown(at) : Input::PointerUp(at);
}

void TakeFinger(const SDL_TouchFingerEvent& finger) {
    Vector2 at = Vector2(finger.x, finger.y) * Screen::Size();
    int number = int(finger.fingerId & 0xFFFF) + 1;  // 0 is the mouse
    if (finger.type == SDL_FINGERDOWN) return Input::PointerDown(at, number);
    finger.type == SDL_FINGERUP ? Input::PointerUp(at, number) : Input::PointerMove(at, number);
}
// Letters go by their place: WASD lie side by side on every keyboard, whatever is written on them.
Key KeyOf(const SDL_Keysym& pressed) {
    bool isLetter = pressed.scancode >= SDL_SCANCODE_A && pressed.scancode <= SDL_SCANCODE_Z;
    return isLetter ? Key('a' + pressed.scancode - SDL_SCANCODE_A) : Key(pressed.sym);
}

// The cross walks as the arrows do, B goes back.
std::optional<Key> KeyOf(uint8_t padButton) {
    switch (padButton) {
        case SDL_CONTROLLER_BUTTON_B:
            return kBack;
        case SDL_CONTROLLER_BUTTON_DPAD_UP:
            return Key::Up;
        case SDL_CONTROLLER_BUTTON_DPAD_DOWN:
            return Key::Down;
        case SDL_CONTROLLER_BUTTON_DPAD_LEFT:
            return Key::Left;
        case SDL_CONTROLLER_BUTTON_DPAD_RIGHT:
            return Key::Right;
        default:
            return {};
    }
}

// A swipe to the side moves lists that lie on their side.
float StepsOf(const SDL_MouseWheelEvent& wheel) {
    return std::abs(wheel.preciseX) > std::abs(wheel.preciseY) ? -wheel.preciseX : wheel.preciseY;
}
}  // namespace

bool Input::IsKeyDown(Key key) { return Contains(newKeys, key); }
bool Input::IsKeyHeld(Key key) { return Contains(heldKeys, key); }
bool Input::IsBackDown() { return IsKeyDown(kBack) || IsKeyDown(Key::Escape); }

void Input::TakeLetters() {
    for (auto* keys : {&newKeys, &heldKeys})
        std::erase_if(*keys, [](Key key) { return key >= Key::Space && key < Key::Delete; });
}

Vector2 Input::Steering() {
    auto held = [](Key one, Key other) { return IsKeyHeld(one) || IsKeyHeld(other) ? 1.0f : 0.0f; };
    Vector2 keys(held(Key('d'), Key::Right) - held(Key('a'), Key::Left),
                 held(Key('w'), Key::Up) - held(Key('s'), Key::Down));
    Vector2 sum = keys + scriptedSteering + (glm::length(stick) > kStickRest ? stick : Vector2(0));
    float length = glm::length(sum);
    return length > 1 ? sum / length : sum;
}

void Input::Handle(const SDL_Event& event) {
    switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            return TakeMouseButton(event.button);
        case SDL_MOUSEMOTION:
            if (event.motion.which == SDL_TOUCH_MOUSEID) return;
            return PointerMove(FromWindow(event.motion.windowID, event.motion.x, event.motion.y));
        case SDL_MOUSEWHEEL:
            return Wheel(pointerPosition, StepsOf(event.wheel));
        case SDL_FINGERDOWN:
        case SDL_FINGERMOTION:
        case SDL_FINGERUP:
            return TakeFinger(event.tfinger);
        case SDL_KEYDOWN:
            return PressKey(KeyOf(event.key.keysym));
        case SDL_KEYUP:
            return ReleaseKey(KeyOf(event.key.keysym));
        case SDL_TEXTINPUT:
            return Type(event.text.text);
        case SDL_CONTROLLERDEVICEADDED:
            SDL_GameControllerOpen(event.cdevice.which);
            return;
        case SDL_CONTROLLERDEVICEREMOVED:
            stick = {0, 0};
            return;
        case SDL_CONTROLLERAXISMOTION:
            if (event.caxis.axis == SDL_CONTROLLER_AXIS_LEFTX) stick.x = float(event.caxis.value) / 32767;
            if (event.caxis.axis == SDL_CONTROLLER_AXIS_LEFTY) stick.y = -float(event.caxis.value) / 32767;
            return;
        case SDL_CONTROLLERBUTTONDOWN:
        case SDL_CONTROLLERBUTTONUP:
            if (std::optional<Key> key = KeyOf(event.cbutton.button))
                event.type == SDL_CONTROLLERBUTTONDOWN ? PressKey(*key) : ReleaseKey(*key);
            return;
        case SDL_WINDOWEVENT:
            if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) LetGo();
            return;
        default:
            return;
    }
}

void Input::PointerDown(Vector2 position, int finger) {
    waitingPointers.push_back({PointerEvent::Down, finger, position});
}
void Input::PointerMove(Vector2 position, int finger) {
    waitingPointers.push_back({PointerEvent::Move, finger, position});
}
void Input::PointerUp(Vector2 position, int finger) {
    waitingPointers.push_back({PointerEvent::Up, finger, position});
}
void Input::Wheel(Vector2 position, float steps) {
    waitingPointers.push_back({PointerEvent::Wheel, 0, position, steps});
}
void Input::PressKey(Key key) { waitingKeys.push_back({key, true}); }
void Input::ReleaseKey(Key key) { waitingKeys.push_back({key, false}); }
void Input::Type(std::string_view text) { waitingText += text; }

void Input::LetGo() {
    for (Key key : heldKeys) ReleaseKey(key);
    for (const Touch& touch : touches)
        waitingPointers.push_back({PointerEvent::Cancel, touch.finger, touch.position});
    stick = {0, 0};
}

void Input::BeginFrame() {
    pointerDown = pointerUp = false;
    std::erase_if(touches, IsOver);
    for (Touch& touch : touches) touch.phase = TouchPhase::Stationary, touch.movement = {0, 0};
    newKeys.clear();
    pressedKeys.clear();
    std::swap(typedText, waitingText);
    waitingText.clear();
    std::swap(pointerEvents, waitingPointers);
    waitingPointers.clear();
    for (const PointerEvent& event : pointerEvents) Take(event);
    for (const KeyEvent& event : waitingKeys) Take(event);
    waitingKeys.clear();
}

void Input::Take(const PointerEvent& event) {
    auto touch = std::ranges::find_if(
        touches, [&](const Touch& one) { return one.finger == event.finger && !IsOver(one); });
    bool isMain = touches.empty() || touch == touches.begin();
    if (isMain) pointerPosition = event.position;
    if (event.kind == PointerEvent::Wheel) return;
    if (event.kind == PointerEvent::Down) {
        if (touch != touches.end()) return;
        if (isMain) pointerDown = true;
        touches.push_back({event.finger, event.position, {0, 0}, TouchPhase::Began});
        return;
    }
    if (touch == touches.end()) return;  // a mouse that only hovers
    touch->movement += event.position - touch->position;
    touch->position = event.position;
    if (event.kind == PointerEvent::Move) {
        if (touch->phase == TouchPhase::Stationary) touch->phase = TouchPhase::Moved;
        return;
    }
    touch->phase = event.kind == PointerEvent::Up ? TouchPhase::Ended : TouchPhase::Canceled;
    if (isMain) pointerUp = true;
}

void Input::Take(const KeyEvent& event) {
    if (!event.isDown) {
        std::erase(heldKeys, event.key);
        return;
    }
    pressedKeys.push_back(event.key);
    if (Contains(heldKeys, event.key)) return;
    heldKeys.push_back(event.key);
    newKeys.push_back(event.key);
}

void Input::Reset() {
    waitingPointers.clear(), waitingKeys.clear(), waitingText.clear();
    touches.clear(), heldKeys.clear();
    pointerPosition = stick = scriptedSteering = {0, 0};
    BeginFrame();
}
