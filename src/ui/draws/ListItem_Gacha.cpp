/*
 * Runs one card from face down to open. Show resets the card, looks up its result and sets grade
 * and kind, on which nearly all later choices rest. A plain card opens through ClickBox; a good
 * one is followed in Step, which turns presses into the states Closed and Held and calls Reveal
 * when it is let go late enough. OnBoxClick can also open a good card directly. All ways end in
 * Reveal, which shows the piece, announces it and tells the window that one more card is open.
 */
#include "ui/draws/ListItem_Gacha.h"

#include "engine/Audio.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Random.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "engine/world/Animator.h"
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
                 Image_High, Image_Held, ClassAniController, Effect_Orign, Effect_Egg, Btn_Open, GradeEffects),
          ACTIONS(ClickBox, SetGradeBg, SetEffect, AlphaControl, ImageAlpha))
OPTIONAL(ListItem_Gacha, Effect_Egg, SetGradeBg, SetEffect, AlphaControl, ImageAlpha)

// Chooses at random how the egg or the stone on a closed card moves next.
static std::string IdleMotion(bool isEgg, bool isGood) {
    if (isEgg) {
        // The first motion has no number in its clip's name: 1 gives "1_1.Normal_Egg_Idle", 3
        // gives "1_1.Normal_Egg_Idle_3". Stones follow the same pattern without the underscore.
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
    // Any grade other than these two gets the default sound; Reveal asks only for grades from
    // Drawn::Good on.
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
        // Each clip that ends chooses the next, so the egg or stone keeps moving with varied
        // motions.
        idle->Ended.Add([this, idle] { MoveOn(idle); });
    }
}
void ListItem_Gacha::MoveOn(const Ref<Animation>& idle) {
    // Depends on iGrade, so Show must set the grade before it starts the motions.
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
    HideEffects();
    MoveGradeFrame(ClassAniController, 0);
    Object().SetActive(false);
}
// If the table lacks the result, the card is empty.
void ListItem_Gacha::Show(GachaType type, int index) {
    // Clear also switches the object off, so it is switched on again right after.
    Clear();
    Object().SetActive(true);
    state = State::Closed;
    gachaType = type;
    iItemIndex = index;
    const Drawn drawn = Drawn::Of(type, index).value_or(Drawn{});
    iGrade = drawn.Grade;
    // The name is written now but stays hidden until Reveal.
    Text_GachaItem_Name->SetText(drawn.Name);
    PaintInGrade(Text_GachaItem_Name, iGrade);
    ShowPart(Image_Egg, type == GachaType::SUHO);
    ShowPart(Image_Stone, type != GachaType::SUHO);
    for (const Ref<SceneObject>& inside : {Image_Egg, Image_Stone}) MoveOn(inside->GetComponent<Animation>());
    ShowPart(Image_High, iGrade >= Drawn::Good);
    Text_Hold->SetText(iGrade >= Drawn::Good ? Words("UI.GACHA.CARD.HOLD") : "");
    // Needs the kind and the grade set above, as it collects pictures for good cards only.
    SetRoulette();
    ShowPart(Image_Back, true);
    ShowPart(Text_GachaItem_Name, false);
}
void ListItem_Gacha::ShowPicture(const std::string& icon, AtlasType atlas, int grade) {
    Image_Gacha->SetSprite(UIManager::instance->GetSprite(icon, atlas));
    Image_GradeBg->SetSprite(GradeBack(grade));
}

void ListItem_Gacha::SetGradeBg(int _Rank) {
    constexpr int Best = 5, Pace = 4;
    // Changes the card's own grade, not just its look: effects, sounds and the need to hold the
    // card follow it from here on.
    iGrade = _Rank;
    Image_GradeBg->SetSprite(GradeBack(_Rank));
    // Grades from 5 on move the frame at pace 4; below that it gets 0.
    MoveGradeFrame(ClassAniController, _Rank >= Best ? Pace : 0);
}

// --- Effects

void ListItem_Gacha::SetEffect(int iType) {
    // Where the effects of each kind stand in their list: one for all grades, or one for each from the lowest on.
    struct Kind {
        // First is the place of the kind's first effect in the list, Lowest the grade from which
        // on it is played.
        int First, Lowest;
        bool IsForEach = false;
    };
    constexpr int Kinds = 5, Best = 5; // still better pieces have the best effects
    // The place -1 isn't in any list, so cards with eggs play nothing for Released.
    constexpr Kind stones[Kinds]{
        {0, Drawn::Good}, {1, Drawn::Good}, {2, Drawn::Good, true}, {5, Drawn::Good, true}, {8, 1, true}},
        eggs[Kinds]{{-1, Drawn::Good}, {5, Drawn::Good}, {6, Drawn::Good}, {7, Drawn::Good}, {0, 1, true}};
    if (iType < 0 || iType >= Kinds) return;
    const bool isEgg = gachaType == GachaType::SUHO;
    const Kind& kind = (isEgg ? eggs : stones)[iType];
    const auto& effects = isEgg ? Effect_Egg : Effect_Orign;
    // For type 4 on a stone, grade 3 gives place 8 + 3 - 1 = 10, and grade 7 counts as 5 and gives
    // 12. An egg of grade 3 gives place 2.
    const int place = kind.First + (kind.IsForEach ? std::min(iGrade, Best) - kind.Lowest : 0);
    // Layouts may have fewer effects than the tables name; a missing one is passed over.
    if (iGrade < kind.Lowest || !effects.Has(place)) return;
    ShowPart(effects[place], false); // hidden first, so that the effect starts from its beginning
    ShowPart(effects[place], true);
}
void ListItem_Gacha::HideEffects() {
    for (const auto* effects : {&Effect_Orign, &Effect_Egg})
        for (const Ref<SceneObject>& effect : *effects) ShowPart(effect, false);
}

// Collects the pictures of all good pieces of this kind, which run through the card while it is held.
void ListItem_Gacha::SetRoulette() {
    list_RouletteSprite.Clear();
    if (iGrade < Drawn::Good) return;
    // Pieces that the table lacks are skipped.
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
// A press alone does nothing to a good card, because ClickBox passes false. Unused and open cards
// are left alone in either case.
void ListItem_Gacha::OnBoxClick(bool opensGood) {
    if (bIsUsable() && !IsOpen() && (iGrade < Drawn::Good || opensGood)) Reveal();
}
// Can be reached while the card is still held, so sound, transparency and ring of the hold are
// cleared here, too. The state is set first; as open cards are never revealed again, each one is
// announced and counted once.
void ListItem_Gacha::Reveal() {
    state = State::Open;
    audioLoopSoure->Stop();
    CanvasListItem->SetAlpha(1);
    ShowPart(Image_Held, false);
    ShowPart(Image_Back, false);
    ShowPart(Text_GachaItem_Name, true);
    const Drawn drawn = Drawn::Of(gachaType, iItemIndex).value_or(Drawn{});
    // The pictures that ran through the card may have left another piece here, so the real one is
    // set again.
    ShowPicture(drawn.Icon, drawn.Atlas, iGrade);
    Start(AlphaChange(iGrade >= Drawn::Good ? 1.2f : 0.6f, 1));
    // Grades below the first one with an effect give a negative place and show none.
    if (const int place = iGrade - Drawn::FirstWithEffect; GradeEffects.Has(place)) ShowPart(GradeEffects[place], true);
    Game().SoundEffect(gachaType == GachaType::SUHO ? "Suho_Open_01" : "Gotcha_Open_06");
    if (iGrade >= Drawn::Good) Game().SoundEffect(SoundAfter(iGrade));
    // The card must lie below a UICon_Confirm_Gacha, as its parent is used without a check.
    UICon_Confirm_Gacha& cards = *Object().GetComponentInParent<UICon_Confirm_Gacha>();
    Drawn::TellAll(cards.Draw(), iItemIndex);
    cards.BoxOpenCount();
}

Routine ListItem_Gacha::AlphaChange(float seconds, float fAlpha) {
    // The alpha grows evenly: with 0.6 seconds up to 0.6, it is 0.3 after 0.3 seconds. The line
    // after the loop sets the exact end value, which the last frame may miss.
    for (float passed = 0; passed < seconds; passed += Clock::FrameTime()) {
        Image_Gacha->SetAlpha(fAlpha * passed / seconds);
        co_await NextFrame();
    }
    Image_Gacha->SetAlpha(fAlpha);
}
void ListItem_Gacha::AlphaControl() {
    Start(AlphaChange(0.6f, 0.6f));
}
void ListItem_Gacha::ImageAlpha() {
    Image_Gacha->SetAlpha(1);
}

// --- Holding a good card

void ListItem_Gacha::Step() {
    // Asked in every frame; as soon as one condition fails, HoldEnds decides whether a hold has to
    // be finished.
    const bool isHeld = bIsUsable() && !IsOpen() && iGrade >= Drawn::Good && Btn_Open->IsPressed();
    if (!isHeld) return HoldEnds();
    if (!bClcikDown()) { // the player has just begun to hold the card
        state = State::Held;
        fRouleCurTime = 0;
        ShowPart(Image_Back, false);
        ShowPart(Image_Held, true);
        AudioClipSetting(*audioLoopSoure, gachaType == GachaType::SUHO ? "EggPushing_01" : "GotchaPushing_High_05",
                         true);
    }
    fRouleCurTime += Clock::FrameTime();
    // The ring is half full after 1.25 seconds and stays full from 2.5 on.
    Image_Held->SetFillAmount(std::min(fRouleCurTime / Turned, 1.f));
    // The card is faint from 2 to 2.5 seconds; when it is fully visible again, letting go opens
    // it.
    CanvasListItem->SetAlpha(fRouleCurTime >= Fades && fRouleCurTime < Turned ? 0.3f : 1);
    // Also keeps the remainder below from dividing by zero.
    if (list_RouletteSprite.Empty()) return;
    // Shows another picture in each frame. The index goes on from card to card, and the remainder
    // brings it into the current list.
    const Picture& next = list_RouletteSprite[iNextIndex++ % list_RouletteSprite.Count()];
    ShowPicture(next.Icon, next.Atlas, next.Grade);
}
void ListItem_Gacha::HoldEnds() {
    // Step calls this for every card that isn't held, so only one that was held until now goes on.
    if (!bClcikDown()) return;
    state = State::Closed;
    // Let go after 2.5 seconds or later, the card opens; after 2.4 it turns face down again and
    // the next hold starts from zero.
    if (fRouleCurTime >= Turned) return Reveal();
    audioLoopSoure->Stop();
    CanvasListItem->SetAlpha(1);
    ShowPart(Image_Held, false);
    ShowPart(Image_Back, true);
    // Must come before SetEffect, or it would hide the effect for letting go at once.
    HideEffects();
    SetEffect(Released);
    Game().SoundEffect("Gotcha_touchcancle_sound_01");
}
void ListItem_Gacha::AudioClipSetting(AudioSource& source, const char* clip, bool bLoop) {
    source.Clip = Game().Return_AudioClip(clip);
    source.Loop = bLoop;
    // The volume is read when the clip starts.
    source.Volume = Game().GetVolume(SoundChannels::Effects, SoundFrom::Window);
    source.Play();
}
