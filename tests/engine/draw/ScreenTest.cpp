#include "engine/draw/Screen.h"

#include <cstdlib>

#include <gtest/gtest.h>

#include "engine/draw/Painter.h"

namespace {

TEST(Screen, WorksWithoutAWindow) {
    Screen screen({.Width = 320, .Height = 200, .Window = false});
    EXPECT_FALSE(screen.HasWindow());
    screen.Canvas().Clear(Color::Red);
    screen.Present();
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
    setenv("SDL_VIDEODRIVER", "nonsense", 1);
    try {
        Screen screen({.Title = "test"});
        FAIL() << "a window opened";
    } catch (const std::runtime_error& error) {
        EXPECT_NE(std::string(error.what()).find("nonsense"), std::string::npos) << error.what();
    }
    // The driver without a display stands for a real one.
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    {
        Screen screen({.Width = 64, .Height = 48, .Title = "test"});
        EXPECT_TRUE(screen.HasWindow());
        screen.Canvas().Clear(Color::Blue);
        screen.Present();
        InputEvent event;
        while (screen.Next(event)) EXPECT_NE(event.Kind, InputKind::Quit);
    }
    unsetenv("SDL_VIDEODRIVER");
}

TEST(KeyCode, HasTheNamesOnTheKeys) {
    EXPECT_EQ(KeyName(KeyCode::A), "A");
    EXPECT_EQ(KeyName(KeyCode::Alpha7), "7");
    EXPECT_EQ(KeyName(KeyCode::F12), "F12");
    EXPECT_EQ(KeyName(KeyCode::Keypad3), "Num 3");
    EXPECT_EQ(KeyName(KeyCode::Escape), "Esc");
    EXPECT_EQ(KeyName(KeyCode::None), "");
}

} // namespace
