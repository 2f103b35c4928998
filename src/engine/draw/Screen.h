// Shows the client's picture in a window, and receives what the player does there. It also works without a window, with
// the picture only in memory.
#pragma once

#include "engine/Math.h"
#include "engine/draw/KeyCode.h"

class Painter;
union SDL_Event;

enum class InputKind {
    None,
    PointerDown,
    PointerMove,
    PointerUp,
    Wheel,
    KeyDown,
    KeyUp,
    Text, // typed text, ready to insert
    // Text that an input method is still putting together, such as a Korean syllable; empty when that has ended.
    Composition,
    FocusGained,
    FocusLost,
    Paused, // the system has put the client into the background
    Resumed,
    Resized,
    Closing, // the player closes the window
    Quit,    // the system asks the client to end
};

struct InputEvent {
    InputKind Kind = InputKind::None;
    Vector2 Position;                           // in pixels, with y down
    std::optional<int> Finger;                  // its number; nothing for the mouse
    PointerButton Button = PointerButton::Left; // of the mouse, when it is pressed or released
    Vector2 Scroll;                             // steps of the wheel; up and right are positive
    KeyCode Key = KeyCode::None;
    bool IsRepeat = false;
    bool Shift = false, Control = false, Alt = false;
    std::string Text;
};

class Screen {
public:
    struct Options {
        int Width = 1280, Height = 720;
        std::string Title;
        bool Window = true;
        bool FullScreen = false;
    };
    // Throws std::runtime_error when there is no display for a window. Its text is meant for the user.
    explicit Screen(const Options& options);
    ~Screen();
    Screen(const Screen&) = delete;
    Screen& operator=(const Screen&) = delete;

    bool HasWindow() const;
    // The size of the picture. A window that is larger than the largest picture shows it enlarged.
    int Width() const;
    int Height() const;
    static Vector2 DrawnSize(int width, int height); // the size of the picture for a window of that size
    // What is drawn on it is shown by the next Present.
    Painter& Canvas() { return *painter; }
    void Present();
    bool SavePicture(const std::string& path) const;

    // Fetches the next event. False when there is none.
    bool Next(InputEvent& event);
    // Adds an event as if it came from the player. For scripts and tests.
    void Put(InputEvent event);

    void SetSize(int width, int height);
    void SetFullScreen(bool on);            // a window over the whole screen
    void TakeScreen(int width, int height); // changes the screen to that size and has it for the client alone
    Vector2 DisplaySize() const;            // of the whole screen; 0 without a window
    Vector2 WindowSize() const;             // 0 without a window; the picture may be smaller
    int DisplayRate() const;                // pictures a second that the screen shows; 0 when that isn't known
    // While it is on, typed keys also come as Text events. An input method shows its suggestions beside `caret`.
    void SetTextInput(bool on, const Rect& caret = {});
    std::string Clipboard() const;
    void SetClipboard(const std::string& text);

private:
    struct Window;
    void Receive();
    // Each converts an event of the window system. False when the game needs no event for it. ReadWindow also follows
    // the window's new size and shows the last frame again.
    bool ReadPointer(const SDL_Event& from, InputEvent& to) const;
    bool ReadWindow(const SDL_Event& from, InputEvent& to);
    void Resize(int width, int height); // the window has a new size
    Vector2 InPicture(float x, float y) const;

    std::unique_ptr<Painter> painter;
    std::unique_ptr<Window> window;
    uint64_t shown = 0; // the painter's version that the window shows; 0 when the whole window must be filled again
    std::vector<InputEvent> events; // those before `taken` have been fetched
    size_t taken = 0;
    std::string clipboard; // only used without a window
};
