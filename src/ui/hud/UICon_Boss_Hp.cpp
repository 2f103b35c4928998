#include "ui/hud/UICon_Boss_Hp.h"

#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/SiegeRules.h"
#include "game/state/OwnState.h"
#include "game/state/SiegeCourse.h"
#include "game/texts/CountTexts.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/settings/SaveModeCon.h"
#include "world/FieldNews.h"
#include "world/LifeBars.h"
#include "world/NPC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Boss_Hp, UICon,
          FIELDS(_Text_BossName, _Text_Hp, _Image_BG, _Image_Hp, _Image_Shadow, _Rect_Hp_HandleEff, Usual, InSiege,
                 LifeInSiege, NameInSiege, PartInSiege),
          ACTIONS())

static const int barFollows[] = {
    FieldNews::BossLife.Add([](const NPC& boss, float life, bool isTarget) {
        // On the older screen buildings have a bar of their own.
        if (Game().isOlderScreen && SiegeRules::IsBuilding(boss.Index())) return;
        const std::string name = boss.TextOf(NPC::Label::BossBar);
        if (isTarget)
            UIManager::instance->Confirm_BossHPUICon(name, life, boss.unique);
        else if (const auto bar = Visible<UICon_Boss_Hp>(enum_UICon::UICon_Boss_Hp))
            bar->NoneTargetUpdate(name, life, boss.unique);
    }),
    FieldNews::NoLongerFought.Add([](Character& who) { UICon_Boss_Hp::CloseOf(who.unique); }),
    FieldNews::Died.Add([](Character& who) { UICon_Boss_Hp::CloseOf(who.unique); }),
    FieldNews::Left.Add([](Clickable& who) { // the bar of a dead boss closes by itself
        if (who.deadOrAlive != DeadOrAlive::DEAD) UICon_Boss_Hp::CloseOf(who.unique);
    }),
    FieldNews::OwnCharacterAppears.Add([] { // at another place
        if (const auto bar = Opened<UICon_Boss_Hp>(enum_UICon::UICon_Boss_Hp)) bar->Close();
    }),
};

// Null if the boss is out of sight.
static Ref<Clickable> BossInField(uint32_t unique) {
    const auto field = Game()._FieldObjectManage;
    return field ? field->liveFieldDic.Get(unique) : nullptr;
}

void UICon_Boss_Hp::Created() {
    const auto draw = [](const Ref<Image>& image, const char* sprite) {
        image->SetSprite(UISprites::AnySprite(sprite, AtlasType::BundleBaseScreenAtlas));
    };
    draw(_Image_BG, "Img_Boss_Progress_Frame");
    draw(_Image_Hp, "Img_Boss_Progress_Bar");
    draw(_Image_Shadow, "CircleBlur_256 2");
    GetComponent<CanvasGroup>()->SetTakesTouches(false); // also while it is hidden
    usualPlace = Object().Rectangle()->AnchoredPosition();
    usualSize = Object().Rectangle()->MeasuredSize();
}

// The bar would cover the menu and full windows. The dark screen of the battery-saving mode shows it.
void UICon_Boss_Hp::LateStep() {
    const Ref<BaseScreenUI> screen = MainScreen();
    const bool isInTheWay = Game()._bUIOpened || (screen && IsShown(screen->MenuCon));
    GetComponent<CanvasGroup>()->SetAlpha(isInTheWay && !Game().SaveModeCheck ? 0 : 1);
}
// Below the windows, also the older ones, but over the dark screen.
void UICon_Boss_Hp::LieOverField() {
    const Ref<SaveModeCon>& dark = UIManager::instance->UI_SaveMode_SaveModeCon;
    if (dark && dark->Object().Parent() == Object().Parent())
        Object().SetSiblingIndex(dark->Object().SiblingIndex() + 1);
}
void UICon_Boss_Hp::Open(const std::string& strBossName, float fHp, uint32_t uFieldUnique) {
    if (!Object().ActiveSelf()) {
        UICon::Open(); // only then does it make a sound
        LieOverField();
    }
    LateStep(); // so that it doesn't flash up
    _uFieldUnique = uFieldUnique;
    ShowLife(strBossName, fHp * 0.01f);
    const Ref<Clickable> boss = BossInField(uFieldUnique);
    if (fHp > 0 && boss && boss->deadOrAlive != DeadOrAlive::DEAD)
        CloseAfter(waitLongTime);
    else
        CloseCall();
    FollowSiege();
}
void UICon_Boss_Hp::ShowLife(const std::string& boss, float part) {
    _Text_BossName->SetText(boss);
    NameInSiege->SetText(boss);
    life = Clamp01(part);
    for (const Ref<Image>& bar : {_Image_Hp, LifeInSiege}) FillBossLife(bar, life);
    for (const Ref<Text>& label : {_Text_Hp, PartInSiege}) label->SetText(LifePartText(life));
    _Rect_Hp_HandleEff->SetAnchoredPosition({_Image_Hp->Object().Rectangle()->Width() * life, 0});
    ShowPart(_Rect_Hp_HandleEff, life > 0);
}

void UICon_Boss_Hp::FollowSiege() {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (OwnState<SiegeCourse>().IsBeingTaken && life <= 0) return Close();
    const bool isInSiege = screen && screen->IsSiegeShown();
    ShowPart(Usual, !isInSiege);
    ShowPart(InSiege, isInSiege);
    RectTransform& own = *Object().Rectangle();
    // During a siege it becomes one more line below the others, beside the map, and ends at their right edge.
    constexpr Vector2 Line{324, 40};
    constexpr float Column = 442, Gap = 4;
    own.SetMeasuredSize(isInSiege ? Line : usualSize);
    own.SetAnchoredPosition(isInSiege ? Vector2(Column, -screen->EndOfLines() - Gap) : usualPlace);
}

void UICon_Boss_Hp::NoneTargetUpdate(const std::string& strBossName, float fHp, uint32_t uFieldUnique) {
    if (uFieldUnique == _uFieldUnique) Open(strBossName, fHp, uFieldUnique);
}

void UICon_Boss_Hp::CloseCall() {
    CloseAfter(waitTime);
}

void UICon_Boss_Hp::CloseOf(uint32_t uFieldUnique) {
    const auto bar = UIManager::instance ? Visible<UICon_Boss_Hp>(enum_UICon::UICon_Boss_Hp) : nullptr;
    if (!bar || bar->_uFieldUnique != uFieldUnique) return;
    const Ref<Clickable> boss = BossInField(uFieldUnique);
    if (boss && boss->deadOrAlive == DeadOrAlive::DEAD) // so that the bar is empty, whoever has killed the boss
        return bar->Open(bar->_Text_BossName->GetText(), 0, uFieldUnique);
    bar->CloseCall();
}

void UICon_Boss_Hp::CloseAfter(float seconds) {
    Stop(_DisableCo);
    Start(_DisableCo, DisableCo(seconds));
}

Routine UICon_Boss_Hp::DisableCo(float seconds) {
    co_await Seconds(seconds);
    Close();
}

void UICon_Boss_Hp::Close() {
    UICon::Close();
    Stop(_DisableCo);
}
