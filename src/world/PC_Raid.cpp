// The camera shows the own character the boss of a raid.
#include "game/GameScreen.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "world/PC.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/field/FieldObjectManage.h"

void PC::DoBossRaidEnter(int index, int floor, uint32_t bossUnique) {
    Stop(BossEnterRoutine);
    BossEnterRoutine = nullptr;
    Start(BossEnterRoutine, BossRaidCameraCo(index, floor, bossUnique));
}

Routine PC::BossRaidCameraCo(int index, int floor, uint32_t bossUnique) {
    if (!IsLivingSelf()) co_return;
    const auto* floors = TextDataHolder::GetTextData_BossRaidInfo().m_dicTextData_BossRaidDungeonInfo.Find(index);
    const auto* raid = floors ? floors->Get(floor) : nullptr;
    const auto* boss = Game()._FieldObjectManage->liveFieldDic.Find(bossUnique);
    if (!raid || !boss) co_return;
    GameScreen::CloseAll();
    GameScreen::StopCameraAction();
    co_await GameScreen::CameraAction(raid->iCameraAction, &(*boss)->Object());
    if (Game()._bCamera_Action) {
        GameScreen::StopCameraAction();
        Game().basicCameraFollow->ImmediatelyPos();
        co_await NextFrame(); // after this leap, all that is seen has to be drawn
    }
}
