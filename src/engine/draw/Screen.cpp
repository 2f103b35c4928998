#include "engine/draw/Screen.h"

#define SDL_MAIN_HANDLED
#include <SDL.h>

#include "engine/Cores.h"
#include "engine/FrameTimes.h"
#include "engine/draw/Painter.h"
#include "engine/draw/PixelRows.h"

struct Screen::Window {
    SDL_Window* Handle = nullptr;
    ~Window() {
        if (Handle) SDL_DestroyWindow(Handle);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }
};

// Connects to the display that shows windows. Throws when there is none.
static void FindDisplay() {
    // The game handles mouse and fingers separately. By default each also causes events of the other kind, so every
    // press would count twice.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
    SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0"); // the game asks the player before it ends
    SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");
    // The screen must stay on while the game plays by itself and nobody touches the device.
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "0");
    // The finished picture is in memory. Showing it through OpenGL would only take longer.
    SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    SDL_SetMainReady();
    const char* driver = SDL_getenv("SDL_VIDEODRIVER");
    bool isOpen = SDL_InitSubSystem(SDL_INIT_VIDEO) == 0;
    // Without a display, the library may choose a window that nobody can see.
    const std::string_view used = isOpen ? SDL_GetCurrentVideoDriver() : "";
    if (!driver && (used == "offscreen" || used == "dummy")) {
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        SDL_SetError("there is no display");
        isOpen = false;
    }
    if (isOpen) return;
    throw std::runtime_error(fmt::format(
        "No window can be opened: {}.{} Start the client on a desktop, or without a window.", SDL_GetError(),
        driver ? fmt::format(" SDL_VIDEODRIVER is set to \"{}\".", driver) : std::string()));
}

Screen::Screen(const Options& options) {
    int width = std::max(options.Width, 1), height = std::max(options.Height, 1);
    if (options.Window) {
        FindDisplay();
        window = std::make_unique<Window>();
        Uint32 flags = SDL_WINDOW_RESIZABLE | (options.FullScreen ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
        window->Handle = SDL_CreateWindow(options.Title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width,
                                          height, flags);
        if (!window->Handle) throw std::runtime_error(fmt::format("No window can be opened: {}.", SDL_GetError()));
        SDL_StopTextInput();
        SDL_GetWindowSize(window->Handle, &width, &height);
    }
    const Vector2 drawn = DrawnSize(width, height);
    painter = std::make_unique<Painter>(static_cast<int>(drawn.X), static_cast<int>(drawn.Y));
}

Screen::~Screen() = default;

bool Screen::HasWindow() const {
    return window != nullptr;
}
int Screen::Width() const {
    return painter->Width();
}
int Screen::Height() const {
    return painter->Height();
}
Vector2 Screen::DrawnSize(int width, int height) {
    constexpr double MostWidth = 1920, MostHeight = 1080; // more pixels would take too long to draw in each frame
    const double part = std::min({1.0, MostWidth / width, MostHeight / height});
    const auto pixels = [part](int size) { return static_cast<float>(std::max(std::nearbyint(size * part), 1.0)); };
    return {pixels(width), pixels(height)};
}

namespace {
// Draws the picture enlarged into a window of another size, so that the corners of both match.
class Enlarged {
public:
    Enlarged(const Painter& picture, SDL_Surface& window)
        : picture(picture), window(window), across(Step(picture.Width(), window.w)),
          down(Step(picture.Height(), window.h)) {}

    static bool IsPossible(const SDL_Surface& window) {
        return window.format->BytesPerPixel == 4 && window.format->Rmask == 0xFF0000 && window.format->Bmask == 0xFF;
    }
    // The pixels of the window that a part of the picture touches, including those at its edge that only show a little
    // of it.
    SDL_Rect PlaceOf(const SDL_Rect& part) const {
        const auto [left, right] = RangeOf(part.x, part.x + part.w, across, window.w);
        const auto [top, bottom] = RangeOf(part.y, part.y + part.h, down, window.h);
        return {left, top, right - left, bottom - top};
    }
    // Draws areas that are sorted from top to bottom. Neighbours may share rows, so first every second area is drawn
    // and then the others.
    void Draw(const std::vector<SDL_Rect>& places) const {
        constexpr int Strip = 64; // rows; a single large area is cut into such strips, so that several cores can help
        const int inOnePart = places.size() == 1 ? Strip : window.h;
        std::vector<SDL_Rect> first, second;
        for (const SDL_Rect& place : places)
            for (int top = place.y, end = place.y + place.h; top < end; top += inOnePart) {
                std::vector<SDL_Rect>& turn = first.size() == second.size() ? first : second;
                turn.push_back({place.x, top, place.w, std::min(inOnePart, end - top)});
            }
        for (const std::vector<SDL_Rect>& each : {first, second})
            Cores::EachForFrame(static_cast<int>(each.size()), [&](int i) { DrawPart(each[static_cast<size_t>(i)]); });
    }

private:
    static double Step(int from, int to) { return to > 1 ? static_cast<double>(from - 1) / (to - 1) : 0; }
    static std::pair<int, int> RangeOf(int from, int end, double step, int size) {
        if (step <= 0) return {0, size};
        return {std::clamp(static_cast<int>((from - 1) / step), 0, size),
                std::clamp(static_cast<int>(end / step) + 2, 0, size)};
    }
    void DrawPart(const SDL_Rect& part) const {
        const int64_t step = RowPlace::Of(across);
        const auto rowOf = [this](int row) {
            return row < picture.Height() ? pixels + static_cast<ptrdiff_t>(row) * picture.BytesPerRow() : nullptr;
        };
        for (int y = part.y; y < part.y + part.h; ++y) {
            const double place = y * down;
            const int row = static_cast<int>(place);
            auto* const to = reinterpret_cast<uint32_t*>(static_cast<uint8_t*>(window.pixels) +
                                                         static_cast<ptrdiff_t>(y) * window.pitch);
            PixelRows::Stretch(
                to + part.x, part.w,
                {rowOf(row), rowOf(row + 1), picture.Width(), static_cast<int>((place - row) * RowPlace::Whole)},
                step * part.x, step);
        }
    }

    const Painter& picture;
    const uint8_t* const pixels = picture.Pixels();
    SDL_Surface& window;
    const double across, down; // distance between two neighbouring pixels of the window, measured in the picture
};
} // namespace

// What has changed since version `seen`. If that isn't the last one, it is the whole picture.
static std::vector<SDL_Rect> ChangedSince(const Painter& painter, uint64_t seen) {
    if (painter.Version() != seen + 1) return {{0, 0, painter.Width(), painter.Height()}};
    std::vector<SDL_Rect> boxes;
    for (const PixelBox& box : painter.Changed())
        boxes.push_back({box.Left, box.Top, box.Right - box.Left, box.Bottom - box.Top});
    return boxes;
}

void Screen::Present() {
    if (!window) {
        // Makes the pixels as if there were a window, so that the measured time is real.
        if (FrameTimes::IsWatched()) painter->Pixels();
        return;
    }
    const uint64_t version = painter->Version();
    if (version == shown) return;
    SDL_Surface* const target = SDL_GetWindowSurface(window->Handle);
    if (!target) return; // the window is hidden or changes its size at the moment
    const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> frame(
        SDL_CreateRGBSurfaceWithFormatFrom(const_cast<uint8_t*>(painter->Pixels()), painter->Width(), painter->Height(),
                                           32, painter->BytesPerRow(), SDL_PIXELFORMAT_XRGB8888),
        SDL_FreeSurface);
    if (!frame) return;
    SDL_SetSurfaceBlendMode(frame.get(), SDL_BLENDMODE_NONE);
    std::vector<SDL_Rect> boxes = ChangedSince(*painter, shown);
    if (target->w == frame->w && target->h == frame->h) {
        for (SDL_Rect box : boxes) {
            SDL_Rect to = box;
            SDL_BlitSurface(frame.get(), &box, target, &to);
        }
    } else if (Enlarged::IsPossible(*target)) {
        const Enlarged enlarged(*painter, *target);
        for (SDL_Rect& box : boxes) box = enlarged.PlaceOf(box);
        enlarged.Draw(boxes);
    } else {
        SDL_BlitScaled(frame.get(), nullptr, target, nullptr);
        boxes = {{0, 0, target->w, target->h}};
    }
    if (SDL_UpdateWindowSurfaceRects(window->Handle, boxes.data(), static_cast<int>(boxes.size())) == 0)
        shown = version;
}

bool Screen::SavePicture(const std::string& path) const {
    return painter->SavePicture(path);
}

void Screen::Resize(int width, int height) {
    const Vector2 drawn = DrawnSize(width, height);
    painter->Resize(static_cast<int>(drawn.X), static_cast<int>(drawn.Y));
}

void Screen::SetSize(int width, int height) {
    if (width <= 0 || height <= 0) return;
    if (window) {
        SDL_SetWindowSize(window->Handle, width, height); // an event tells when the window has the new size
        return;
    }
    if (width == Width() && height == Height()) return;
    Resize(width, height);
    Put({.Kind = InputKind::Resized});
}

void Screen::SetFullScreen(bool on) {
    if (window) SDL_SetWindowFullscreen(window->Handle, on ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
}

void Screen::TakeScreen(int width, int height) {
    if (!window) return;
    SDL_SetWindowFullscreen(window->Handle, 0);
    SDL_SetWindowSize(window->Handle, width, height);
    SDL_SetWindowFullscreen(window->Handle, SDL_WINDOW_FULLSCREEN);
}
static SDL_DisplayMode ModeOf(SDL_Window* window) {
    SDL_DisplayMode mode{};
    if (SDL_GetDesktopDisplayMode(std::max(SDL_GetWindowDisplayIndex(window), 0), &mode) != 0) mode = {};
    return mode;
}
Vector2 Screen::DisplaySize() const {
    if (!window) return {};
    const SDL_DisplayMode mode = ModeOf(window->Handle);
    return {static_cast<float>(mode.w), static_cast<float>(mode.h)};
}
Vector2 Screen::WindowSize() const {
    int width = 0, height = 0;
    if (window) SDL_GetWindowSize(window->Handle, &width, &height);
    return {static_cast<float>(width), static_cast<float>(height)};
}
int Screen::DisplayRate() const {
    return window ? ModeOf(window->Handle).refresh_rate : 0;
}

void Screen::SetTextInput(bool on, const Rect& caret) {
    if (!window) return;
    if (!on) return SDL_StopTextInput();
    const Vector2 one = InPicture(1, 1); // size of a pixel of the window in the picture
    SDL_Rect place{static_cast<int>(caret.X / one.X), static_cast<int>(caret.Y / one.Y),
                   std::max(static_cast<int>(caret.Width / one.X), 1),
                   std::max(static_cast<int>(caret.Height / one.Y), 1)};
    SDL_SetTextInputRect(&place);
    if (!SDL_IsTextInputActive()) SDL_StartTextInput();
}

std::string Screen::Clipboard() const {
    if (!window) return clipboard;
    char* text = SDL_GetClipboardText();
    std::string result = text ? text : "";
    SDL_free(text);
    return result;
}

void Screen::SetClipboard(const std::string& text) {
    if (window)
        SDL_SetClipboardText(text.c_str());
    else
        clipboard = text;
}
