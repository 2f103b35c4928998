// Converts the window system's events: mouse, fingers, keys, and changes of the window.
#include "engine/draw/Screen.h"

#include <SDL_events.h>

#include "engine/draw/KeyCode.h"

namespace {
// Reads a text that an input method is still putting together.
void ReadComposition(const SDL_Event& from, InputEvent& to) {
    const bool isLong = from.type == SDL_TEXTEDITING_EXT;
    to.Text = isLong ? from.editExt.text : from.edit.text;
    // The extended event, which FindDisplay asks for with a hint, carries memory that the receiver
    // must free. That has to wait until the text is copied above.
    if (isLong) SDL_free(from.editExt.text);
}
// Converts events of the keyboard and the texts that are typed. False when the game needs no event for it.
bool ReadKeys(const SDL_Event& from, InputEvent& to) {
    switch (from.type) {
    case SDL_KEYDOWN:
    case SDL_KEYUP:
        to.Kind = from.type == SDL_KEYDOWN ? InputKind::KeyDown : InputKind::KeyUp;
        to.Key = KeyOfSystem(from.key.keysym.sym);
        to.IsRepeat = from.key.repeat != 0;
        // An unknown key gives false although Kind is already set. Receive then drops the event,
        // as ReadWindow doesn't take keys either.
        return to.Key != KeyCode::None;
    case SDL_TEXTINPUT:
        to.Kind = InputKind::Text;
        to.Text = from.text.text;
        return true;
    case SDL_TEXTEDITING:
    case SDL_TEXTEDITING_EXT:
        to.Kind = InputKind::Composition;
        ReadComposition(from, to);
        return true;
    default: return false;
    }
}
} // namespace

bool Screen::Next(InputEvent& event) {
    // New events are polled only when all waiting ones have been fetched, so one from Put comes
    // before any that Receive has yet to collect. `taken` must go back to 0 together with the
    // clearing, since it is an index into the list.
    if (taken == events.size()) {
        events.clear();
        taken = 0;
        Receive();
    }
    if (taken == events.size()) return false;
    event = std::move(events[taken++]);
    return true;
}

void Screen::Put(InputEvent event) {
    events.push_back(std::move(event));
}

void Screen::Receive() {
    if (!window) return;
    SDL_Event from;
    while (SDL_PollEvent(&from)) {
        const SDL_Keymod held = SDL_GetModState();
        InputEvent to{
            .Shift = (held & KMOD_SHIFT) != 0, .Control = (held & KMOD_CTRL) != 0, .Alt = (held & KMOD_ALT) != 0};
        // The readers accept different event types, so at most one of them returns true. What all
        // three refuse is dropped.
        if (ReadPointer(from, to) || ReadKeys(from, to) || ReadWindow(from, to)) events.push_back(std::move(to));
    }
}

// Scales a place in the window to the picture, which DrawnSize may have made smaller. For a window
// of 2560x1440 the picture is 1920x1080, so x = 1280 becomes 1280 * 1920 / 2560 = 960. The lower
// limit of 1 avoids a division by zero when WindowSize gives 0.
Vector2 Screen::InPicture(float x, float y) const {
    const Vector2 size = WindowSize();
    return {x * static_cast<float>(Width()) / std::max(size.X, 1.f),
            y * static_cast<float>(Height()) / std::max(size.Y, 1.f)};
}

bool Screen::ReadPointer(const SDL_Event& from, InputEvent& to) const {
    const auto place = [this](int x, int y) { return InPicture(static_cast<float>(x), static_cast<float>(y)); };
    switch (from.type) {
    case SDL_MOUSEMOTION:
        to.Kind = InputKind::PointerMove;
        to.Position = place(from.motion.x, from.motion.y);
        return true;
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP: {
        const int button = from.button.button;
        if (button > SDL_BUTTON_RIGHT) return false; // the mouse has more buttons than the game knows
        to.Kind = from.type == SDL_MOUSEBUTTONDOWN ? InputKind::PointerDown : InputKind::PointerUp;
        to.Position = place(from.button.x, from.button.y);
        to.Button = button == SDL_BUTTON_RIGHT    ? PointerButton::Right
                    : button == SDL_BUTTON_MIDDLE ? PointerButton::Middle
                                                  : PointerButton::Left;
        return true;
    }
    case SDL_MOUSEWHEEL: {
        to.Kind = InputKind::Wheel;
        int x = 0, y = 0;
        SDL_GetMouseState(&x, &y);
        to.Position = place(x, y);
        to.Scroll = {from.wheel.preciseX, from.wheel.preciseY};
        // With a flipped direction SDL reports the steps with the opposite sign. Negating them
        // keeps up and right positive.
        if (from.wheel.direction == SDL_MOUSEWHEEL_FLIPPED) to.Scroll = -to.Scroll;
        return true;
    }
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP:
        to.Kind = from.type == SDL_FINGERDOWN     ? InputKind::PointerDown
                  : from.type == SDL_FINGERMOTION ? InputKind::PointerMove
                                                  : InputKind::PointerUp;
        // SDL gives a finger's place as a fraction of the window, so it is multiplied by the
        // picture's size without InPicture: 0.5 in a picture 1920 wide is 960.
        to.Position = {from.tfinger.x * static_cast<float>(Width()), from.tfinger.y * static_cast<float>(Height())};
        // The id has 64 bits; its low 16 fit an int and can't be negative.
        to.Finger = static_cast<int>(from.tfinger.fingerId & 0xFFFF);
        return true;
    default: return false;
    }
}

bool Screen::ReadWindow(const SDL_Event& from, InputEvent& to) {
    switch (from.type) {
    case SDL_QUIT: to.Kind = InputKind::Quit; return true;
    case SDL_APP_DIDENTERBACKGROUND: to.Kind = InputKind::Paused; return true;
    case SDL_APP_DIDENTERFOREGROUND: to.Kind = InputKind::Resumed; return true;
    case SDL_WINDOWEVENT: break;
    default: return false;
    }
    switch (from.window.event) {
    case SDL_WINDOWEVENT_FOCUS_GAINED: to.Kind = InputKind::FocusGained; return true;
    case SDL_WINDOWEVENT_FOCUS_LOST: to.Kind = InputKind::FocusLost; return true;
    case SDL_WINDOWEVENT_CLOSE: to.Kind = InputKind::Closing; return true;
    case SDL_WINDOWEVENT_SIZE_CHANGED:
        to.Kind = InputKind::Resized;
        // The picture changes its size at once, so Width and Height are already new when the
        // caller fetches the Resized event.
        Resize(from.window.data1, from.window.data2);
        shown = 0;
        return true;
    case SDL_WINDOWEVENT_EXPOSED:
        // Uncovering a window draws nothing new, so without this reset Present would find the
        // version already shown and return early.
        shown = 0;
        Present(); // shows the last frame again, as there may be no new one
        return false;
    default: return false;
    }
}
