#include "ui/draws/ListItem_Gacha.h"

#include "engine/Audio.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Random.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/rules/SoundChannels.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "ui/draws/Drawn.h"
#include "ui/draws/UICon_Confirm_Gacha.h"
#include "ui/framework/UIManager.h"
#include "ui/items/GradeGlow.h"

COMPONENT(ListItem_Gacha, Component,
          FIELDS(Text_GachaItem_Name, Text_Hold, Image_GradeBg, Image_Gacha, Image_Back, Image_Egg, Image_Stone,
                 Image_High, Image_Held, Eff_Released, Btn_Open, GradeEffects),
          ACTIONS(ClickBox))

// Chooses at random how the egg or the stone on a closed card moves next.
static std::string IdleMotion(bool isEgg, bool isGood) {
    if (isEgg) {
        const int which = Random::Range(1, 5);
        return which == 1 ? "1_1.Normal_Egg_Idle" : fmt::format("1_1.Normal_Egg_Idle_{}", which);
    }
    const int which = Random::Range(1, 4);
    return fmt::format("{}_Stone_idle{}", isGood ? "2_1.High" : "1_1.Normal", which == 1 ? "" : std::to_string(which));
}
// Seconds of holding after which the card fades, and after which letting it go opens it.
static constexpr float Fades = 2, Turned = 2.5f;

// The sound that follows the opening of a good card.
static const char* SoundAfter(int grade) {
    switch (grade) {
    case Drawn::Good: return "Gotcha_AfterOpen_18";
    case Drawn::Great: return "Gotcha_AfterOpen_23";
    default: return "Gotcha_AfterOpen_20";
    }
}

void ListItem_Gacha::Created() {
    CanvasListItem = Object().AddComponent<CanvasGroup>();
    audioLoopSoure = Object().AddComponent<AudioSource>();
    for (const Ref<SceneObject>& inside : {Image_Egg, Image_Stone}) {
        const Ref<Animation> idle = inside->AddComponent<Animation>();
        idle->PlayWhenShown = true;
        idle->Ended.Add([this, idle] { MoveOn(idle); });
    }
}
void ListItem_Gacha::MoveOn(const Ref<Animation>& idle) {
    idle->Clip = IdleMotion(&idle->Object() == Image_Egg.Get(), iGrade >= Drawn::Good);
    idle->Play();
}

void ListItem_Gacha::Clear() {
    state = State::Unused;
    iGrade = 0;
    audioLoopSoure->Stop();
    CanvasListItem->SetAlpha(1);
    Image_Gacha->SetAlpha(1);
    for (const Ref<SceneObject>& effect : GradeEffects) ShowPart(effect, false);
    ShowPart(Image_Held, false);
    ShowPart(Eff_Released, false);
    Object().SetActive(false);
}
// If the table lacks the result, the card is empty.
void ListItem_Gacha::Show(GachaType type, int index) {
    Clear();
    Object().SetActive(true);
    state = State::Closed;
    gachaType = type;
    iItemIndex = index;
    const Drawn drawn = Drawn::Of(type, index).value_or(Drawn{});
    iGrade = drawn.Grade;
    Text_GachaItem_Name->SetText(drawn.Name);
    PaintInGrade(Text_GachaItem_Name, iGrade);
    ShowPart(Image_Egg, type == GachaType::SUHO);
    ShowPart(Image_Stone, type != GachaType::SUHO);
    for (const Ref<SceneObject>& inside : {Image_Egg, Image_Stone}) MoveOn(inside->GetComponent<Animation>());
    ShowPart(Image_High, iGrade >= Drawn::Good);
    Text_Hold->SetText(iGrade >= Drawn::Good ? Words("UI.GACHA.CARD.HOLD") : "");
    SetRoulette();
    ShowPart(Image_Back, true);
    ShowPart(Text_GachaItem_Name, false);
}
void ListItem_Gacha::ShowPicture(const std::string& icon, AtlasType atlas, int grade) {
    Image_Gacha->SetSprite(UIManager::instance->GetSprite(icon, atlas));
    Image_GradeBg->SetSprite(GradeBack(grade));
}

// Collects the pictures of all good pieces of this kind, which run through the card while it is held.
void ListItem_Gacha::SetRoulette() {
    list_RouletteSprite.Clear();
    if (iGrade < Drawn::Good) return;
    for (int index : Drawn::All(gachaType))
        if (const auto drawn = Drawn::Of(gachaType, index); drawn && drawn->Grade >= Drawn::Good)
            list_RouletteSprite.Add({drawn->Icon, drawn->Atlas, drawn->Grade});
}

void ListItem_Gacha::Button_RayCaster_Enable(bool on) {
    Btn_Open->SetInteractable(on);
}
void ListItem_Gacha::ClickBox() {
    if (IsOpen())
        Object().GetComponentInParent<UICon_Confirm_Gacha>()->ShowLarge(iItemIndex);
    else
        OnBoxClick(false);
}
void ListItem_Gacha::OnBoxClick(bool opensGood) {
    if (bIsUsable() && !IsOpen() && (iGrade < Drawn::Good || opensGood)) Reveal();
}
void ListItem_Gacha::Reveal() {
    state = State::Open;
    audioLoopSoure->Stop();
    CanvasListItem->SetAlpha(1);
    ShowPart(Image_Held, false);
    ShowPart(Image_Back, false);
    ShowPart(Text_GachaItem_Name, true);
    const Drawn drawn = Drawn::Of(gachaType, iItemIndex).value_or(Drawn{});
    ShowPicture(drawn.Icon, drawn.Atlas, iGrade);
    Start(AlphaChange());
    if (const int place = iGrade - Drawn::FirstWithEffect; GradeEffects.Has(place)) ShowPart(GradeEffects[place], true);
    Game().SoundEffect(gachaType == GachaType::SUHO ? "Suho_Open_01" : "Gotcha_Open_06");
    if (iGrade >= Drawn::Good) Game().SoundEffect(SoundAfter(iGrade));
    UICon_Confirm_Gacha& cards = *Object().GetComponentInParent<UICon_Confirm_Gacha>();
    Drawn::TellAll(cards.Draw(), iItemIndex);
    cards.BoxOpenCount();
}

Routine ListItem_Gacha::AlphaChange() {
    const float seconds = iGrade >= Drawn::Good ? 1.2f : 0.6f;
    for (float passed = 0; passed < seconds; passed += Clock::FrameTime()) {
        Image_Gacha->SetAlpha(passed / seconds);
        co_await NextFrame();
    }
    Image_Gacha->SetAlpha(1);
}

// --- Holding a good card

void ListItem_Gacha::Step() {
    const bool isHeld = bIsUsable() && !IsOpen() && iGrade >= Drawn::Good && Btn_Open->IsPressed();
    if (!isHeld) return HoldEnds();
    if (!bClcikDown()) { // the player has just begun to hold the card
        state = State::Held;
        fRouleCurTime = 0;
        ShowPart(Image_Back, false);
        ShowPart(Image_Held, true);
        AudioClipSetting(gachaType == GachaType::SUHO ? "EggPushing_01" : "GotchaPushing_High_05", true);
    }
    fRouleCurTime += Clock::FrameTime();
    Image_Held->SetFillAmount(std::min(fRouleCurTime / Turned, 1.f));
    CanvasListItem->SetAlpha(fRouleCurTime >= Fades && fRouleCurTime < Turned ? 0.3f : 1);
    if (list_RouletteSprite.Empty()) return;
    const Picture& next = list_RouletteSprite[iNextIndex++ % list_RouletteSprite.Count()];
    ShowPicture(next.Icon, next.Atlas, next.Grade);
}
void ListItem_Gacha::HoldEnds() {
    if (!bClcikDown()) return;
    state = State::Closed;
    if (fRouleCurTime >= Turned) return Reveal();
    audioLoopSoure->Stop();
    CanvasListItem->SetAlpha(1);
    ShowPart(Image_Held, false);
    ShowPart(Image_Back, true);
    ShowPart(Eff_Released, false);                        // hidden first, so that the effect starts from its beginning
    ShowPart(Eff_Released, gachaType != GachaType::SUHO); // cards with eggs have no such effect
    Game().SoundEffect("Gotcha_touchcancle_sound_01");
}
void ListItem_Gacha::AudioClipSetting(const char* clip, bool bLoop) {
    audioLoopSoure->Clip = Game().Return_AudioClip(clip);
    audioLoopSoure->Loop = bLoop;
    audioLoopSoure->Volume = Game().GetVolume(SoundChannels::Effects, SoundFrom::Window);
    audioLoopSoure->Play();
}
