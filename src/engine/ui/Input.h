// What the player does: touches, mouse, keys and typed text. The values stay the same during a whole frame. They come
// from the screen, from scripts or from tests. Points are in pixels from the lower left corner.
//
// A press and its release are always in different frames, however quickly they follow each other. A touch that has
// ended stays in the list for exactly one frame.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/draw/KeyCode.h"
#include "engine/ui/PointerHandlers.h"

struct InputEvent;

enum class TouchPhase { Began, Moved, Stationary, Ended, Canceled };

struct Touch {
    int Finger = 0;
    TouchPhase Phase = TouchPhase::Began;
    Vector2 Position;
    Vector2 Delta; // how far it has moved since the last frame
};

class Input {
public:
    // The number of the mouse as a pointer; fingers are numbered from 0.
    static constexpr int Mouse = -1;

    // --- Touches
    // Only fingers, in the order in which they came down. For controls that treat the mouse differently.
    static const List<Touch>& Touches();
    // The same, with the mouse's left button as one more finger. For code that only needs to know that the player
    // presses.
    static const List<Touch>& Presses();

    // --- Mouse
    static Vector2 MousePosition();
    static Vector2 Wheel(); // steps since the last frame; up and right are positive
    static bool WentButtonDown(PointerButton button);
    static bool WentButtonUp(PointerButton button);
    static bool WasButtonCancelled(PointerButton button); // its press has ended by Cancel, not by the player

    // --- Keys. A name is what is written on the key, such as "F1", "A" or "Enter". An unknown name is never pressed.
    static bool IsHeld(KeyCode key);
    static bool WentDown(KeyCode key);
    static bool IsHeld(std::string_view name) { return IsHeld(KeyNamed(name)); }
    static bool WentDown(std::string_view name) { return WentDown(KeyNamed(name)); }
    static KeyCode KeyNamed(std::string_view name);
    struct KeyPress {
        KeyCode Key;
        bool Shift, Control, Alt;
        bool IsRepeat; // the player still holds the key, and the device repeats it
    };
    static const List<KeyPress>& KeyPresses(); // the keys pressed in this frame, in their order
    // The escape key or the device's button for going back. Whoever reacts to it calls TakeBack, so that nobody else
    // does so in this frame.
    static bool IsBackPressed();
    static bool TakeBack();

    // --- Typing, for the field that has the focus
    static const std::string& Typed();
    static const std::string& Composition(); // text that an input method is still putting together

    static Vector2 ScreenSize();
    static void SetScreenSize(Vector2 pixels);

    // --- For the screen, scripts and tests: what the player does. It takes effect in the next frame.
    static void Feed(const InputEvent& event); // an event of the screen, where y points down
    static void Press(Vector2 point, int pointer = Mouse);
    static void Move(Vector2 point, int pointer = Mouse);
    static void Release(int pointer = Mouse);
    static void Release(Vector2 point, int pointer = Mouse);
    static void Tap(Vector2 point, int pointer = Mouse); // a press and its release
    static void Scroll(Vector2 notches, Vector2 point);
    static void Key(KeyCode key); // presses the key and releases it
    static void KeyDown(KeyPress press);
    static void KeyUp(KeyCode key);
    static void Type(std::string_view text);
    static void Compose(std::string_view text); // an input method puts this text together
    // Cancels all touches and presses, and releases all keys. Called when the device takes them away, for example
    // because another window comes to the front.
    static void Cancel();

private:
    friend class App;
    friend class Pointer;
    static void BeginFrame();
    static void Reset();
    // A press that has just begun does nothing: until it ends, nobody but Pointer sees anything of this finger or of
    // the mouse's left button.
    static void Ignore(int pointer);
    static const List<Touch>& IgnoredPresses(); // in this frame
};
