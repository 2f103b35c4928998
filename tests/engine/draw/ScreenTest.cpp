// The window of the client and what comes from it: the mouse, fingers and keys.
#include "engine/draw/Screen.h"

#include <cstdlib>

#define SDL_MAIN_HANDLED
#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/draw/Painter.h"

namespace {

TEST(Screen, WorksWithoutAWindow) {
    Screen screen({.Width = 320, .Height = 200, .Window = false});
    EXPECT_FALSE(screen.HasWindow());
    screen.Canvas().Clear(Color::Red);
    screen.Present();
    // Events come out in the order in which they went in. SetSize adds one of its own behind the
    // press, so the press is read first, then Resized, and then the queue is empty.
    screen.Put({.Kind = InputKind::PointerDown, .Position = {5, 6}});
    screen.SetSize(400, 300);
    InputEvent event;
    ASSERT_TRUE(screen.Next(event));
    EXPECT_EQ(event.Kind, InputKind::PointerDown);
    EXPECT_EQ(event.Position, Vector2(5, 6));
    ASSERT_TRUE(screen.Next(event));
    EXPECT_EQ(event.Kind, InputKind::Resized);
    EXPECT_FALSE(screen.Next(event));
    EXPECT_EQ(screen.Canvas().Width(), 400);
    screen.SetClipboard("글");
    EXPECT_EQ(screen.Clipboard(), "글");
}

TEST(Screen, SaysWhyNoWindowOpens) {
    // SDL takes the name of its video driver from this variable and fails if there is none of that
    // name. The constructor reports this as an exception, whose text must contain the name so that
    // a user can see the cause.
    setenv("SDL_VIDEODRIVER", "nonsense", 1);
    try {
        Screen screen({.Title = "test"});
        FAIL() << "a window opened";
    } catch (const std::runtime_error& error) {
        EXPECT_NE(std::string(error.what()).find("nonsense"), std::string::npos) << error.what();
    }
    unsetenv("SDL_VIDEODRIVER");
}

// A window of a driver without a display, which stands for a real one.
std::unique_ptr<Screen> OpenWindow(int width, int height) {
    // SDL reads the variable when its video part starts, so it is needed only while the window
    // opens. Removing it afterwards keeps it from affecting later tests.
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    auto screen = std::make_unique<Screen>(Screen::Options{.Width = width, .Height = height, .Title = "test"});
    unsetenv("SDL_VIDEODRIVER");
    return screen;
}

TEST(Screen, AWindowStaysOpenUntilItIsClosed) {
    const std::unique_ptr<Screen> screen = OpenWindow(64, 48);
    EXPECT_TRUE(screen->HasWindow());
    // A frame is shown first, so that the events checked below include those that come from
    // opening the window and from presenting.
    screen->Canvas().Clear(Color::Blue);
    screen->Present();
    InputEvent event;
    while (screen->Next(event)) EXPECT_NE(event.Kind, InputKind::Quit);
}

// At most 1920 x 1080 pixels are drawn. A larger window shows them enlarged. Only what has changed is enlarged anew,
// and it fits to what is beside it.
TEST(Screen, FillsALargerWindow) {
    const std::unique_ptr<Screen> opened = OpenWindow(2900, 1500);
    Screen& screen = *opened;
    // The side that exceeds its limit most decides: 1920 / 2900 = 0.662 is less than 1080 / 1500 =
    // 0.72, and 1500 * 0.662 gives 993 rows.
    ASSERT_EQ(Vector2(static_cast<float>(screen.Width()), static_cast<float>(screen.Height())), Vector2(1920, 993));
    SDL_Window* window = nullptr;
    // SDL finds windows by a number that counts up with each new one. Earlier tests may have used
    // some, so the first number that still belongs to a window is taken.
    for (uint32_t id = 0; id < 100 && !window; ++id) window = SDL_GetWindowFromID(id);
    // Copies the bytes of the window, row by row with their full pitch. A copy is needed because
    // the next Present writes to the same surface.
    const auto seen = [&] {
        const SDL_Surface& surface = *SDL_GetWindowSurface(window);
        const auto* const first = static_cast<const uint8_t*>(surface.pixels);
        return std::vector<uint8_t>(first, first + static_cast<ptrdiff_t>(surface.pitch) * surface.h);
    };
    // Only the white box depends on the argument. Two calls thus differ just where it was and
    // where it is now, and the rest of the window can stay as it is.
    const auto show = [&](float aside) {
        Painter& painter = screen.Canvas();
        painter.Clear(Color::Bytes(20, 90, 160));
        painter.FillBox({300, 200, 900, 500}, Color::Red);
        painter.FillBox({500 + aside, 331, 77, 190}, Color::White);
        screen.Present();
    };
    show(0);
    const std::vector<uint8_t> before = seen();
    EXPECT_EQ(before[0], 160) << "the blue of its corner";
    EXPECT_EQ(before[before.size() - 4], 160) << "and of the last one";
    show(113);
    const std::vector<uint8_t> after = seen();
    EXPECT_NE(after, before);
    // This is what the system sends when a covered window becomes visible again. Screen handles it
    // while Next is called, hence the empty loop. The window drawn whole must equal, byte for
    // byte, the one in which only the changed places were enlarged.
    SDL_Event uncovered{};
    uncovered.type = SDL_WINDOWEVENT;
    uncovered.window.event = SDL_WINDOWEVENT_EXPOSED;
    SDL_PushEvent(&uncovered);
    InputEvent event;
    while (screen.Next(event)) {
    }
    EXPECT_EQ(seen(), after) << "drawn whole";
}

// The system's events reach the game as events of its own, without those that it doesn't need.
class SystemNewsTest : public ::testing::Test {
protected:
    // Opening a window causes events as well. They are taken out here, so that Heard returns what
    // the test itself has sent.
    void SetUp() override {
        screen = OpenWindow(640, 480);
        InputEvent event;
        while (screen->Next(event)) {
        }
    }
    void TearDown() override { screen.reset(); }
    // The event that the game gets, if any.
    std::optional<InputEvent> Heard(uint32_t type, const std::function<void(SDL_Event& told)>& fill) {
        // The fields that the caller doesn't fill stay zero. The type is set before the callback
        // runs, so callers only add what belongs to it. An event that the game doesn't need gives
        // no value.
        SDL_Event told{};
        told.type = type;
        fill(told);
        SDL_PushEvent(&told);
        InputEvent event;
        return screen->Next(event) ? std::optional(event) : std::nullopt;
    }
    std::unique_ptr<Screen> screen;
};

TEST_F(SystemNewsTest, OnlyKnownButtonsOfTheMousePress) {
    const auto press = [&](uint8_t button) {
        return Heard(SDL_MOUSEBUTTONDOWN, [&](SDL_Event& told) {
            told.button.button = button;
            told.button.x = 30;
            told.button.y = 40;
        });
    };
    // The button is translated and the place is taken over as it is. A button at the side of the
    // mouse has no counterpart in the game and is dropped.
    const auto right = press(SDL_BUTTON_RIGHT);
    ASSERT_TRUE(right);
    EXPECT_EQ(right->Kind, InputKind::PointerDown);
    EXPECT_EQ(right->Button, PointerButton::Right);
    EXPECT_EQ(right->Position, Vector2(30, 40));
    EXPECT_FALSE(press(SDL_BUTTON_X1));
}

TEST_F(SystemNewsTest, AFingerPointsWhereItTouches) {
    const auto finger = Heard(SDL_FINGERUP, [](SDL_Event& told) {
        told.tfinger.fingerId = 2;
        // SDL gives the place of a finger as a share of the window, so the half of 640 x 480 is
        // (320, 240).
        told.tfinger.x = told.tfinger.y = 0.5f; // of the window
    });
    ASSERT_TRUE(finger);
    EXPECT_EQ(finger->Kind, InputKind::PointerUp);
    EXPECT_EQ(finger->Finger, 2);
    EXPECT_EQ(finger->Position, Vector2(320, 240));
}

TEST_F(SystemNewsTest, KeysAndLettersThatAreBeingPutTogether) {
    const auto key = [&](SDL_Keycode code) {
        return Heard(SDL_KEYDOWN, [&](SDL_Event& told) { told.key.keysym.sym = code; });
    };
    // A key without a KeyCode, such as the one for muting, gives no event at all rather than one
    // with an empty code.
    EXPECT_EQ(key(SDLK_ESCAPE)->Key, KeyCode::Escape);
    EXPECT_FALSE(key(SDLK_MUTE));
    // While a Korean syllable is being composed, SDL sends the unfinished text. It has to arrive
    // unchanged, with several bytes for each letter.
    const auto composed = Heard(SDL_TEXTEDITING, [](SDL_Event& told) { std::strcpy(told.edit.text, "한글"); });
    ASSERT_TRUE(composed);
    EXPECT_EQ(composed->Text, "한글");
}

TEST_F(SystemNewsTest, TheEndOfTheWindow) {
    const auto window = [&](uint8_t news) {
        return Heard(SDL_WINDOWEVENT, [&](SDL_Event& told) { told.window.event = news; });
    };
    // Closing the window arrives as Closing, not as Quit. Being uncovered concerns only the
    // drawing, so the game hears nothing of it.
    EXPECT_EQ(window(SDL_WINDOWEVENT_CLOSE)->Kind, InputKind::Closing);
    EXPECT_FALSE(window(SDL_WINDOWEVENT_EXPOSED));
}

TEST(KeyCode, HasTheNamesOnTheKeys) {
    // The names are those for players, so they can differ from the enumerators: Alpha7 is just 7.
    // No key has an empty name.
    EXPECT_EQ(KeyName(KeyCode::A), "A");
    EXPECT_EQ(KeyName(KeyCode::Alpha7), "7");
    EXPECT_EQ(KeyName(KeyCode::F12), "F12");
    EXPECT_EQ(KeyName(KeyCode::Keypad3), "Num 3");
    EXPECT_EQ(KeyName(KeyCode::Escape), "Esc");
    EXPECT_EQ(KeyName(KeyCode::None), "");
}

} // namespace
