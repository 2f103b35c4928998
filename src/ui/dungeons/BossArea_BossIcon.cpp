/*
 * Draws one place of the boss area on the map, and reports taps and the end of the waiting time.
 * SetAsBossArea reads the live state from the shared table and can be called again whenever that
 * state changes. The icon changes no state and sends no request: it hands its _i32Local to the two
 * callbacks, which BossArea_BossMap sets. The name and colour helpers also serve the details panel
 * and the client's test.
 */
#include "ui/dungeons/BossArea_BossIcon.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/framework/widgets/ColorChange_UIElement_Graphicss.h"
#include "ui/framework/widgets/TrailHighlighting.h"
#include "ui/items/GradeGlow.h"

COMPONENT(BossArea_BossIcon, Component,
          FIELDS(_i32Local, _Image_Boss, _Image_GradeBg, _Ani_Image_GradeBg, _Image_Text_BossName_BackGround,
                 _Text_BossName, _Text_KillUser, _Text_RespawnTime, _Text_Next_BossName, _Container_Killer,
                 ColorChange_UIElement_Graphicss),
          ACTIONS(OnClick))

std::string BossNameOf(int bossAreaIndex) {
    const _TextData_BossArea* row = TextDataHolder::GetTextData_BossArea().m_dicTextData_BossArea.Get(bossAreaIndex);
    const auto* npc =
        row ? TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Get(row->_i32BossIndex) : nullptr;
    return npc ? npc->GetNPCName() : "";
}
Color ColorBehindBossName(int grade) {
    return TextData_ItemInfo::GetItemColor(grade).WithAlpha(0.35f);
}

void BossArea_BossIcon::SetAsBossArea(int group, int local, bool bStartRegenTime) {
    const TextData_BossArea& table = TextDataHolder::GetTextData_BossArea();
    // Stopped before the early returns, so that an icon now hidden or showing a living boss
    // doesn't report an old time.
    regeneration.Stop();
    const auto state = table.TryGetLiveBossAreaInfo(group, local);
    // Unlike the details panel, the icon keeps the picture of the killed boss; its successor
    // appears only by name.
    const _TextData_BossArea* boss = state ? table.m_dicTextData_BossArea.Get(state->i32StateIndex()) : nullptr;
    ShowPart(Ref(this), boss != nullptr);
    if (!boss) return;
    ShowBoss(*boss);
    const bool isDead = state->_bIsDead();
    ShowPart(_Container_Killer, isDead);
    // Called for living bosses too, since the same icon may have been darkened for the one before.
    Darken(isDead);
    if (!isDead) return;
    WriteText(_Text_KillUser, PlayerText(std::string(state->charName)));
    WriteText(_Text_RespawnTime, "");
    WriteText(_Text_Next_BossName, BossNameOf(state->i32NextIndex()));
    // An icon on a closed map starts no countdown. Opening the map draws the icons again, which
    // starts it then.
    if (bStartRegenTime && Object().ActiveInHierarchy()) AwaitNext(state->ReturnsAt);
}

void BossArea_BossIcon::ShowBoss(const _TextData_BossArea& boss) {
    // BossNameOf below needs this index, and the map reads it afterwards to place the icon.
    _i32BossAreaIndex = boss._i32BossAreaIndex;
    const int grade = boss._i32LocalGrade; // as items have grades
    const bool isAmongBest = grade >= ToInt(enum_ItemRank_Harvolen::Hero);
    if (_Image_GradeBg) _Image_GradeBg->SetSprite(GradeBack(grade));
    ShowNpcPicture(_Image_Boss, boss._i32BossIndex, AtlasType::BundleIconAtlas);
    ShowPart(_Ani_Image_GradeBg, isAmongBest);
    if (_Ani_Image_GradeBg && isAmongBest) _Ani_Image_GradeBg->ChangeColor(TextData_ItemInfo::GetItemColor(grade));
    if (_Image_Text_BossName_BackGround) _Image_Text_BossName_BackGround->SetColor(ColorBehindBossName(grade));
    WriteText(_Text_BossName, BossNameOf(_i32BossAreaIndex));
}
void BossArea_BossIcon::Darken(bool on) {
    if (!ColorChange_UIElement_Graphicss) return;
    if (on)
        ColorChange_UIElement_Graphicss->BrightnesChange_WithOriginColor(0.5f);
    else
        ColorChange_UIElement_Graphicss->Restore();
}
void BossArea_BossIcon::AwaitNext(uint32_t comes) {
    // When the time is up the icon still shows the dead boss. It changes only when SetAsBossArea
    // is called with a new state in the table.
    regeneration.Start(*this, comes, [this](int64_t left) {
        if (left > 0) return CountDown::Write(_Text_RespawnTime, left, BossBackText(left, BossBack::OnMap));
        WriteText(_Text_RespawnTime, "");
        if (OnBossRegenReched) OnBossRegenReched(_i32Local);
    });
}

void BossArea_BossIcon::OnClick() {
    if (OnClicked) OnClicked(_i32Local);
}
