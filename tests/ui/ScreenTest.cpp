#include "ui/ScreenTest.h"

ScreenTest::ScreenTest() = default;
ScreenTest::~ScreenTest() = default;

void ScreenTest::SetUp() {
    WindowFixture::SetUp();
    manager->BaseScreenUI_ = screen = Templates::Make<BaseScreenUI>("BaseScreenUI", manager->UIParent[0]);
    App::RunFrame(0);
}
