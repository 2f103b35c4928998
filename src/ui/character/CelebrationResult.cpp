#include "ui/character/CelebrationResult.h"

#include "engine/ui/Text.h"
#include "game/GameMain.h"

COMPONENT(CelebrationResult, Component, FIELDS(Text_New), ACTIONS())

void CelebrationResult::Open(int level) {
    constexpr float Seconds = 5;
    Text_New->SetText(
        level % 20 == 0
            ? GameMain::GetAutoTranslate("CelebrationResult.Open.28.33", "분배 가능한 스탯과 스킬포인트가 존재합니다.")
            : GameMain::GetAutoTranslate("CelebrationResult.Open.30.33", "분배 가능한 스탯이 존재합니다."));
    Object().SetActive(true);
    CancelDelayed("Close");
    After("Close", Seconds, [this] { Object().SetActive(false); });
}
