// What the player does, as the game reads it: one snapshot a frame that doesn't change within it. It is fed by the
// screen, by scripts and by tests. Points are in pixels from the lower left corner.
//
// A press and its release always fall into different frames, however fast they come, and an ended touch is seen for
// exactly one.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/draw/KeyCode.h"

struct InputEvent;

enum class TouchPhase { Began, Moved, Stationary, Ended, Canceled };

struct Touch {
    int Finger = 0;
    TouchPhase Phase = TouchPhase::Began;
    Vector2 Position;
    Vector2 Delta; // since the last frame
};

class Input {
public:
    // Names the mouse where fingers have their numbers, 0 and up.
    static constexpr int Mouse = -1;

    // --- Touches
    // Fingers only, the first one down first: for controls that treat the mouse apart.
    static const List<Touch>& Touches();
    // The same with the mouse's left button as one more finger: for whoever only asks whether the player touches.
    static const List<Touch>& Presses();

    // --- Mouse. Buttons: 0 left, 1 right, 2 middle.
    static Vector2 MousePosition();
    static Vector2 Wheel();
    static bool WentButtonDown(int button);
    static bool WentButtonUp(int button);

    // --- Keys. Names are those written on the key, such as "F1", "A" or "Enter"; an unknown one is never pressed.
    static bool IsHeld(KeyCode key);
    static bool WentDown(KeyCode key);
    static bool IsHeld(std::string_view name) { return IsHeld(KeyNamed(name)); }
    static bool WentDown(std::string_view name) { return WentDown(KeyNamed(name)); }
    static KeyCode KeyNamed(std::string_view name);
    struct KeyPress {
        KeyCode Key;
        bool Shift, Control, Alt;
        bool IsRepeat; // it is still held, and the device repeats it
    };
    static const List<KeyPress>& KeyPresses(); // of this frame, in their order
    // Back: the escape key or the device's button. Whoever acts on it takes it, and nobody else sees it in this frame.
    static bool IsBackPressed();
    static bool TakeBack();

    // --- Typing, for the field that has the focus
    static const std::string& Typed();
    static const std::string& Composition(); // text that an input method is still composing

    static Vector2 ScreenSize();
    static void SetScreenSize(Vector2 pixels);

    // --- Feeding. Takes effect in the next frame.
    static void Feed(const InputEvent& event); // of the screen, whose y points down
    static void Press(Vector2 point, int pointer = Mouse);
    static void Move(Vector2 point, int pointer = Mouse);
    static void Release(int pointer = Mouse);
    static void Release(Vector2 point, int pointer = Mouse);
    static void Tap(Vector2 point, int pointer = Mouse); // press and release
    static void Scroll(Vector2 notches, Vector2 point);
    static void Key(KeyCode key); // down and up
    static void KeyDown(KeyPress press);
    static void KeyUp(KeyCode key);
    static void Type(std::string_view text);
    static void Compose(std::string_view text, int caret);
    // The device took touches and keys away, as when another window comes to the front.
    static void Cancel();

private:
    friend class App;
    static void BeginFrame();
    static void Reset();
};
