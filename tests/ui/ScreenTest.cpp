/*
 * Adds the main screen to the window setup and runs one frame.
 */
#include "ui/ScreenTest.h"

ScreenTest::ScreenTest() = default;
ScreenTest::~ScreenTest() = default;

void ScreenTest::SetUp() {
    WindowFixture::SetUp();
    screen = BringMainScreen();
    App::RunFrame(0);
}
