// Where the client is seen and touched: a window, or the same picture in memory only.
#pragma once

#include "engine/Math.h"
#include "engine/draw/KeyCode.h"

class Painter;
union SDL_Event;

enum class InputKind {
    PointerDown,
    PointerMove,
    PointerUp,
    Wheel,
    KeyDown,
    KeyUp,
    Text,        // typed text, ready to insert
    Composition, // text still being composed by an input method; empty when that ended
    FocusGained,
    FocusLost,
    Paused, // the system has put the client into the background
    Resumed,
    Resized,
    Closing, // by its cross
    Quit,    // by the system
};

struct InputEvent {
    InputKind Kind = InputKind::Quit;
    Vector2 Position; // in pixels, y down
    int Pointer = 0;  // mouse button (0 left, 1 right, 2 middle; of moves always 0), or a finger from FirstFinger on
    Vector2 Scroll;   // of the wheel, in notches; up and right are positive
    KeyCode Key = KeyCode::None;
    bool IsRepeat = false;
    bool Shift = false, Control = false, Alt = false;
    std::string Text;
    int Caret = 0; // bytes into a composition

    static constexpr int FirstFinger = 10;
    bool IsTouch() const { return Pointer >= FirstFinger; }
};

class Screen {
public:
    struct Options {
        int Width = 1280, Height = 720;
        std::string Title;
        bool Window = true;
        bool FullScreen = false;
    };
    // Throws std::runtime_error, with a text for the person at the device, when there is no display for a window.
    explicit Screen(const Options& options);
    ~Screen();
    Screen(const Screen&) = delete;
    Screen& operator=(const Screen&) = delete;

    bool HasWindow() const;
    // Of the picture. No more than 1920 x 1080 pixels are drawn; a larger window shows them enlarged.
    int Width() const;
    int Height() const;
    static Vector2 DrawnSize(int width, int height);
    // Everything drawn here is shown by the next Present.
    Painter& Canvas() { return *painter; }
    void Present();
    bool SavePicture(const std::string& path) const;

    // Takes the next event of the player; false when there is none.
    bool Next(InputEvent& event);
    // As if the player had done it; for scripts and tests.
    void Put(InputEvent event);

    void SetSize(int width, int height);
    void SetFullScreen(bool on);            // over all of it
    void TakeScreen(int width, int height); // alone, with a size of its own
    Vector2 DisplaySize() const;            // of the whole screen; 0 without a window
    Vector2 WindowSize() const;             // likewise; the picture may be smaller
    int DisplayRate() const;                // pictures a second that the screen shows; 0 when it doesn't tell
    // While on, key presses also come as text. The input method opens its list beside `caret`.
    void SetTextInput(bool on, const Rect& caret = {});
    std::string Clipboard() const;
    void SetClipboard(const std::string& text);

private:
    struct Window;
    void Receive();
    // Each is true when it has made an event of what came.
    bool ReadPointer(const SDL_Event& from, InputEvent& to) const;
    bool ReadWindow(const SDL_Event& from, InputEvent& to);
    void Resize(int width, int height); // of the window
    Vector2 InPicture(float x, float y) const;

    std::unique_ptr<Painter> painter;
    std::unique_ptr<Window> window;
    uint64_t shown = 0;             // the painter's version in the window; 0 when that has to be filled anew
    std::vector<InputEvent> events; // from `taken` on still to be read
    size_t taken = 0;
    std::string clipboard; // without a window
};
