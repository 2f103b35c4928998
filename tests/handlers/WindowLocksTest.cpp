// Windows that the server keeps shut.
#include "ui/ScreenTest.h"

#include "game/player/PlayData.h"
#include "protocol/Login.h"

// Sends a lock and then an unlock for one window, and checks that the lock closes it and that
// opening it asks the server for nothing until the unlock has come.
class WindowLocksTest : public ScreenTest {};

TEST_F(WindowLocksTest, TheServerClosesAndForbidsWindows) {
    Game()._PlayData = std::make_shared<PlayData>();
    const Ref<UICon> window = SceneObject::Create("Window", manager->UIParent[0])->AddComponent<UICon>();
    manager->dic_UICon.Set(enum_UICon::UICon_Buff, window);
    manager->UIParent[0]->SetActive(false); // something covers all windows for a while
    SP_UI_LOCK lock;
    lock.i32UINumber = ToInt(enum_UICon::UICon_Buff);
    Game().networkProcess->ReceiveUI_Lock(lock);
    // Asks for the window's own state, since under a hidden parent it would be unseen even if the
    // lock had done nothing.
    EXPECT_FALSE(window->Object().ActiveSelf());
    manager->UIParent[0]->SetActive(true);
    Sent().Clear();
    screen->UIOpen(enum_UICon::UICon_Buff);
    EXPECT_TRUE(Sent().Empty());
    lock.i32Type = lock.Unlocks;
    Game().networkProcess->ReceiveUI_Lock(lock);
    screen->UIOpen(enum_UICon::UICon_Buff);
    EXPECT_EQ(Sent<CP_UI_OPEN>().i32UINumber, lock.i32UINumber);
    lock.i32UINumber = 5000; // no window has that number
    Game().networkProcess->ReceiveUI_Lock(lock);
}
