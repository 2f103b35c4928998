// The client is left to itself for long.
#include "boot/PlayTest.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

class LongHuntTest : public PlayTest {};

static int CountBelow(const SceneObject& object) { // itself, too
    int sum = 1;
    for (int i = 0; i < object.ChildCount(); ++i) sum += CountBelow(*object.Child(i));
    return sum;
}
static int CountObjects() {
    int sum = 0;
    for (const SceneObject* root : SceneObject::Roots()) sum += CountBelow(*root);
    return sum;
}
static double Gained() { // levels count most
    return OwnCharacter()->level * 1e9 + Game()._PlayData->_Stat._expPoint;
}

// The world's clock runs fast, while the character hunts, loots, drinks, dies and comes back. It must not get stuck,
// and the client must not use more and more memory. HUNT_MINUTES sets how long, and has each minute reported.
TEST_F(LongHuntTest, GoesOnByItself) {
    Scenes::Load("Harvolen_Update");
    App::RunFrame(0);
    Play("scripts/drive/login.drive");
    const char* wanted = std::getenv("HUNT_MINUTES");
    const int minutes = wanted ? std::atoi(wanted) : 10;
    constexpr int Window = 8; // minutes in which something must have been gained
    PlayText(HuntInTheField, "hunt");
    // After a death the character is revived, and led back from the village, where it wakes. After a minute it revives
    // without a press.
    const std::string comeBack =
        std::string("wait 3\nanswer Button_Resurrection\nwait gone UICon_Death\nwait 5\n") + HuntInTheField;
    std::vector<double> gained;
    std::vector<int> objects;
    for (int minute = 0; minute < minutes; ++minute) {
        if (OwnCharacter()->currentHP <= 0) Driver::Play(comeBack, "revival");
        Live(60);
        objects.push_back(CountObjects());
        gained.push_back(Gained());
        if (wanted)
            fmt::print("minute {}: level {}, {} experience, {} objects, {} in the field\n", minute + 1,
                       OwnCharacter()->level, Game()._PlayData->_Stat._expPoint, objects.back(),
                       Game()._FieldObjectManage->liveFieldDic.Count());
        // Nobody fights with a full bag; the player has to sell something first.
        if (!Game().CheckInvenCnt() || !Game().CheckInvenWeight(ItemRules::ToFight)) break;
        if (minute >= Window) {
            EXPECT_GT(gained[minute], gained[minute - Window]) << "minute " << minute;
        }
    }
    EXPECT_LT(objects.back(), objects.front() * 3 / 2 + 500);
    ExpectNoFailures();
}
