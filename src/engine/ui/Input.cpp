/*
 * Collects what mouse, fingers and keyboard do, and shows it to the program frame by frame. Feed
 * and the functions for single actions, such as Press, only append to the queue `fed`. BeginFrame
 * clears what counted for one frame, applies queued actions in order until one has to wait, and
 * then builds the lists of touches and presses. Queries about touches, buttons and keys read the
 * snapshot `now`, which changes between two calls of BeginFrame only through Ignore, TakeBack and
 * Reset.
 */
#include "engine/ui/Input.h"

#include "engine/draw/Screen.h"

#include <deque>

namespace {
enum class Fed { Press, Move, Release, Scroll, KeyDown, KeyUp, Type, Compose, Cancel };

// Which fields count depends on What. Without a Point, the pointer stays where it was.
struct Action {
    Fed What = Fed::Move;
    int Pointer = Input::Mouse;
    PointerButton Button = PointerButton::Left; // if the pointer is the mouse
    std::optional<Vector2> Point;
    Vector2 Scroll;
    Input::KeyPress Key{};
    std::string Text;
};

// Held lasts from frame to frame, while BeginFrame clears the other marks.
struct ButtonState {
    bool Held = false;
    bool Down = false, Up = false, Cancelled = false; // what has happened in this frame
    bool HasEnded() const { return Up || Cancelled; }
};

// Fingers, Ignored, Mouse, Held, Composition and the held state of the buttons last from frame to
// frame. BeginFrame clears or rebuilds the rest.
struct Snapshot {
    List<Touch> Fingers;   // all that touch the screen
    std::set<int> Ignored; // pointers whose present press nobody sees
    List<Touch> IgnoredPresses;
    List<Touch> Touches, Presses; // the others
    Vector2 Mouse, Wheel;
    std::array<ButtonState, 3> Buttons; // by PointerButton
    std::set<KeyCode> Held, Up;
    List<Input::KeyPress> KeyPresses;
    bool BackTaken = false;
    std::string Typed, Composition;
};

Snapshot now;
// An action that has to wait also holds back all those behind it, so their order is kept.
std::deque<Action> fed;
constexpr Vector2 usualScreen{1920, 1080};
Vector2 screenSize = usualScreen;

ButtonState& StateOf(PointerButton button) {
    return now.Buttons[static_cast<size_t>(button)];
}

Touch* FindTouch(int finger) {
    for (Touch& touch : now.Fingers)
        if (touch.Finger == finger) return &touch;
    return nullptr;
}

bool Ends(const Touch& touch) {
    return touch.Phase == TouchPhase::Ended || touch.Phase == TouchPhase::Canceled;
}

bool IsIgnored(int pointer) {
    return now.Ignored.contains(pointer);
}
// Only the left button makes the mouse a press, so ignoring the mouse doesn't hide the other
// buttons.
bool IsIgnored(PointerButton button) {
    return button == PointerButton::Left && IsIgnored(Input::Mouse);
}

void MoveMouse(const std::optional<Vector2>& point) {
    if (point) now.Mouse = *point;
}

// These return false when an action must wait for the next frame. So each frame shows only one change of a finger or a
// button.
bool ApplyMouse(const Action& action) {
    ButtonState& button = StateOf(action.Button);
    // Even a move has to wait, so that the press or release keeps its point.
    if (button.Down || button.HasEnded()) return false;
    const bool isPressed = action.What == Fed::Press;
    // Pressing a button that is held, or releasing one that isn't, only moves the mouse. This
    // happens when the release comes after a cancel.
    if (action.What != Fed::Move && button.Held != isPressed) {
        button.Held = isPressed;
        button.Down = isPressed;
        button.Up = !isPressed;
    }
    MoveMouse(action.Point);
    return true;
}
bool ApplyTouch(const Action& action) {
    Touch* touch = FindTouch(action.Pointer);
    if (action.What == Fed::Press) {
        // If the finger was lifted in this frame, the new touch must wait; if it is down already, nothing happens.
        if (touch) return !Ends(*touch);
        now.Fingers.Add({action.Pointer, TouchPhase::Began, action.Point.value_or(Vector2())});
        return true;
    }
    // A finger that isn't known, such as one whose touch was cancelled earlier, uses up its action
    // without effect. Returning false would block the queue for good.
    if (!touch) return true;
    // A new touch is shown as Began at its first point for a whole frame, so even a move has to
    // wait.
    if (touch->Phase == TouchPhase::Began || Ends(*touch)) return false;
    if (action.Point) {
        // Several moves in one frame add up: steps of 3 and 2 to the right give a Delta of 5.
        touch->Delta += *action.Point - touch->Position;
        touch->Position = *action.Point;
        if (touch->Delta != Vector2()) touch->Phase = TouchPhase::Moved;
    }
    // Ended replaces Moved, but Delta keeps the last bit of the way.
    if (action.What == Fed::Release) touch->Phase = TouchPhase::Ended;
    return true;
}

// Ends everything that is held, for instance when the window loses the focus. Touches and buttons
// count as cancelled and not as released, but keys have no such state and count as released.
void CancelAll() {
    for (Touch& touch : now.Fingers) touch.Phase = TouchPhase::Canceled;
    // The exchange returns the old value, so only buttons that were held get the mark. With |= a
    // mark from earlier in the frame survives.
    for (ButtonState& button : now.Buttons) button.Cancelled |= std::exchange(button.Held, false);
    now.Up.insert(now.Held.begin(), now.Held.end());
    now.Held.clear();
    now.Composition.clear();
}

bool Apply(const Action& action) {
    switch (action.What) {
    case Fed::Press:
    case Fed::Move:
    case Fed::Release: return action.Pointer == Input::Mouse ? ApplyMouse(action) : ApplyTouch(action);
    case Fed::Scroll:
        MoveMouse(action.Point);
        now.Wheel += action.Scroll;
        break;
    case Fed::KeyDown:
        // If the key was released in this frame, pressing it again must wait. Otherwise it would look like one long
        // press.
        if (now.Up.count(action.Key.Key)) return false;
        now.Held.insert(action.Key.Key);
        now.KeyPresses.Add(action.Key);
        break;
    case Fed::KeyUp:
        // A key may go down and up in the same frame. Then IsHeld is false, but WentDown still
        // finds it in KeyPresses.
        if (now.Held.erase(action.Key.Key)) now.Up.insert(action.Key.Key);
        break;
    case Fed::Type:
        now.Typed += action.Text;
        // The finished text takes the place of the one being composed.
        now.Composition.clear();
        break;
    case Fed::Compose: now.Composition = action.Text; break;
    case Fed::Cancel: CancelAll(); break;
    }
    return true;
}

// The phase of the mouse as one more finger, which touches while the left button is pressed.
TouchPhase PhaseOf(const ButtonState& left, bool hasMoved) {
    // Comes first because a button can be pressed and cancelled in the same frame, and then Down
    // is set too.
    if (left.Cancelled) return TouchPhase::Canceled;
    if (left.Up) return TouchPhase::Ended;
    if (left.Down) return TouchPhase::Began;
    return hasMoved ? TouchPhase::Moved : TouchPhase::Stationary;
}

// The keys by their names: those written on them, and some that scripts also use.
const std::map<std::string, KeyCode, std::less<>>& KeyNames() {
    static const std::map<std::string, KeyCode, std::less<>> names = [] {
        std::map<std::string, KeyCode, std::less<>> made{{"Enter", KeyCode::Return},  {"enter", KeyCode::Return},
                                                         {"Return", KeyCode::Return}, {"Escape", KeyCode::Escape},
                                                         {"Space", KeyCode::Space},   {"Backspace", KeyCode::Backspace},
                                                         {"Tab", KeyCode::Tab},       {"Delete", KeyCode::Delete}};
        // Adds the names that KeyName gives. As emplace keeps existing entries, the names above
        // win, and of two keys with the same name the one with the lower code does.
        for (int code = 1; code <= static_cast<int>(KeyCode::Mouse2); ++code)
            if (std::string name = KeyName(static_cast<KeyCode>(code));
                !name.empty() && (code < 'A' || code > 'Z')) // the codes of letter keys are those of the small letters
                made.emplace(std::move(name), static_cast<KeyCode>(code));
        return made;
    }();
    return names;
}
} // namespace

void Input::BeginFrame() {
    // Ignoring lasts until the press ends, so the next press of that finger counts again. This
    // must run before the ended touches are removed below, and the line for the mouse before the
    // marks of the buttons are cleared.
    for (const Touch& touch : now.Fingers)
        if (Ends(touch)) now.Ignored.erase(touch.Finger);
    if (StateOf(PointerButton::Left).HasEnded()) now.Ignored.erase(Mouse);
    now.Fingers.RemoveAll(Ends);
    for (Touch& touch : now.Fingers) {
        touch.Phase = TouchPhase::Stationary;
        touch.Delta = {};
    }
    // Kept from before the queue is applied, to tell how far the mouse moves in this frame.
    Vector2 mouseBefore = now.Mouse;
    for (ButtonState& button : now.Buttons) button.Down = button.Up = button.Cancelled = false;
    now.Wheel = {};
    now.Up.clear();
    now.KeyPresses.Clear();
    now.BackTaken = false;
    // Composition isn't cleared here, since it stays in view until text is typed, the composition
    // changes or everything is cancelled.
    now.Typed.clear();
    while (!fed.empty() && Apply(fed.front())) fed.pop_front();

    now.Touches.Clear();
    now.Presses.Clear();
    now.IgnoredPresses.Clear();
    for (const Touch& touch : now.Fingers) {
        // Touches has only real fingers, while Presses also gets the mouse further down.
        if (!IsIgnored(touch.Finger)) now.Touches.Add(touch);
        (IsIgnored(touch.Finger) ? now.IgnoredPresses : now.Presses).Add(touch);
    }
    const ButtonState& left = StateOf(PointerButton::Left);
    // The mouse is a press only while the left button is held, and in the frame in which that
    // ends.
    if (!left.Held && !left.HasEnded()) return;
    // In the frame of the press the movement is given as zero, because the way to that point was
    // made before the button went down.
    const Vector2 moved = now.Mouse - mouseBefore;
    (IsIgnored(Mouse) ? now.IgnoredPresses : now.Presses)
        .Add({Mouse, PhaseOf(left, now.Mouse != mouseBefore), now.Mouse, left.Down ? Vector2() : moved});
}

// Hides a press from Touches and Presses until it ends. A pointer that isn't pressing now stays
// marked through its next press.
void Input::Ignore(int pointer) {
    now.Ignored.insert(pointer);
    // Copies the press before it is removed below. A second call no longer finds it in Presses and
    // so adds nothing twice.
    for (const Touch& press : now.Presses)
        if (press.Finger == pointer) now.IgnoredPresses.Add(press);
    for (List<Touch>* list : {&now.Touches, &now.Presses})
        list->RemoveAll([&](const Touch& touch) { return touch.Finger == pointer; });
}

// Also drops the actions that still wait in the queue.
void Input::Reset() {
    now = {};
    fed.clear();
    screenSize = usualScreen;
}

const List<Touch>& Input::Touches() {
    return now.Touches;
}
const List<Touch>& Input::Presses() {
    return now.Presses;
}
const List<Touch>& Input::IgnoredPresses() {
    return now.IgnoredPresses;
}
Vector2 Input::MousePosition() {
    return now.Mouse;
}
Vector2 Input::Wheel() {
    return now.Wheel;
}
bool Input::WentButtonDown(PointerButton button) {
    return StateOf(button).Down && !IsIgnored(button);
}
bool Input::WentButtonUp(PointerButton button) {
    return StateOf(button).Up && !IsIgnored(button);
}
bool Input::WasButtonCancelled(PointerButton button) {
    return StateOf(button).Cancelled && !IsIgnored(button);
}

bool Input::IsHeld(KeyCode key) {
    return now.Held.count(key) != 0;
}
bool Input::WentDown(KeyCode key) {
    // Looks at the presses of this frame and not at Held, so a key that is merely still down, or
    // repeats, doesn't count.
    for (const KeyPress& press : now.KeyPresses)
        if (press.Key == key && !press.IsRepeat) return true;
    return false;
}
KeyCode Input::KeyNamed(std::string_view name) {
    auto found = KeyNames().find(name);
    return found == KeyNames().end() ? KeyCode::None : found->second;
}
const List<Input::KeyPress>& Input::KeyPresses() {
    return now.KeyPresses;
}
bool Input::IsBackPressed() {
    return !now.BackTaken && WentDown(KeyCode::Escape);
}
// Gives the press to the first caller only. After that, IsBackPressed is false for everybody until
// the next frame.
bool Input::TakeBack() {
    if (!IsBackPressed()) return false;
    now.BackTaken = true;
    return true;
}

const std::string& Input::Typed() {
    return now.Typed;
}
const std::string& Input::Composition() {
    return now.Composition;
}

Vector2 Input::ScreenSize() {
    return screenSize;
}
void Input::SetScreenSize(Vector2 pixels) {
    // A size without area is ignored and the former one stays.
    if (pixels.X > 0 && pixels.Y > 0) screenSize = pixels;
}

// An event of a finger or the mouse.
static Action PointerAction(Fed what, const InputEvent& event, Vector2 point) {
    // An event without a finger comes from the mouse.
    return {.What = what, .Pointer = event.Finger.value_or(Input::Mouse), .Button = event.Button, .Point = point};
}

void Input::Feed(const InputEvent& event) {
    // Events measure y from the upper edge, everything else here from the lower one: at a height
    // of 1080, 100 becomes 980. Press, Move and the like expect points that are already turned
    // around.
    const Vector2 point{event.Position.X, screenSize.Y - event.Position.Y};
    switch (event.Kind) {
    case InputKind::PointerDown: fed.push_back(PointerAction(Fed::Press, event, point)); break;
    case InputKind::PointerMove: fed.push_back(PointerAction(Fed::Move, event, point)); break;
    case InputKind::PointerUp: fed.push_back(PointerAction(Fed::Release, event, point)); break;
    case InputKind::Wheel: Scroll(event.Scroll, point); break;
    case InputKind::KeyDown: KeyDown({event.Key, event.Shift, event.Control, event.Alt, event.IsRepeat}); break;
    case InputKind::KeyUp: KeyUp(event.Key); break;
    case InputKind::Text: Type(event.Text); break;
    case InputKind::Composition: Compose(event.Text); break;
    case InputKind::FocusLost: Cancel(); break;
    default: break;
    }
}

void Input::Press(Vector2 point, int pointer) {
    fed.push_back({.What = Fed::Press, .Pointer = pointer, .Point = point});
}
void Input::Move(Vector2 point, int pointer) {
    fed.push_back({.What = Fed::Move, .Pointer = pointer, .Point = point});
}
void Input::Release(int pointer) {
    fed.push_back({.What = Fed::Release, .Pointer = pointer});
}
void Input::Release(Vector2 point, int pointer) {
    fed.push_back({.What = Fed::Release, .Pointer = pointer, .Point = point});
}
// Both actions are queued at once, but the release has to wait. So one frame shows Began and the
// next one Ended.
void Input::Tap(Vector2 point, int pointer) {
    Press(point, pointer);
    Release(pointer);
}
void Input::Scroll(Vector2 notches, Vector2 point) {
    fed.push_back({.What = Fed::Scroll, .Point = point, .Scroll = notches});
}
void Input::Key(KeyCode key) {
    KeyDown({.Key = key});
    KeyUp(key);
}
void Input::KeyDown(KeyPress press) {
    fed.push_back({.What = Fed::KeyDown, .Key = press});
}
void Input::KeyUp(KeyCode key) {
    fed.push_back({.What = Fed::KeyUp, .Key = {.Key = key}});
}
void Input::Type(std::string_view text) {
    fed.push_back({.What = Fed::Type, .Text = std::string(text)});
}
void Input::Compose(std::string_view text) {
    fed.push_back({.What = Fed::Compose, .Text = std::string(text)});
}
// Is queued like the rest, so what was fed earlier still takes effect first.
void Input::Cancel() {
    fed.push_back({.What = Fed::Cancel});
}
