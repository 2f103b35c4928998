/*
 * Runs the show of a draw, from the opening animation to the buttons for another draw.
 * ConfirmGacha collects the results, deals them to the cards of the right layout and plays a clip.
 * AnimBoxActive then reveals the cards, and LetOpen makes them clickable after a short wait.
 * BoxOpenCount does nothing while a card is still closed; after the last one it offers to close or
 * to draw again. The draw itself belongs to the UICon_Gacha above this object, and the methods
 * read it from there through Draw.
 */
#include "ui/draws/UICon_Confirm_Gacha.h"

#include "engine/Audio.h"
#include "engine/ClassInfo.h"
#include "engine/Random.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "ui/draws/Drawn.h"
#include "ui/draws/ListItem_Gacha.h"
#include "ui/draws/ShownDraw.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/synthesis/SynthesisCon_Interface.h"
#include "ui/shops/GoodsKinds.h"

COMPONENT(UICon_Confirm_Gacha, UICon,
          FIELDS(OpenOne, OpenAll, Btn_All, Btn_Close, Btn_ReOpen_Shop, Btn_ReOpen, Image_AgainPrice, Text_AgainPrice,
                 Text_AgainItems, Text_Kept, Go_BlockingBoard, Go_ScaleControl, go_Button_Skip, SummonCon, SynthesisCon,
                 RedrawCon, SummonGachaBox, SynthesisGachaBox, RedrawBox, SynthesisGacha_Parent_Parent, Beginnings,
                 Image_Beginning),
          ACTIONS(AllOpen, AnimSkip, ClickReOpen, ReOpen_Shop, ClickClose, AnimSetting, AnimBoxActive, IE_AnimWait,
                  AudioClipSetting, AudioClipLoop, AnimReStart, SkipButton_ActiveSet))
OPTIONAL(UICon_Confirm_Gacha, AudioClipSetting, AudioClipLoop, AnimReStart, SkipButton_ActiveSet)

void UICon_Confirm_Gacha::Created() {
    Anim_Gacha = Object().AddComponent<Animation>(); // the animation's clips call functions of this window
}
// Searches the parents at each call and dereferences the result, so this object must stand below a
// UICon_Gacha.
UICon_Gacha& UICon_Confirm_Gacha::Window() const {
    return *Object().GetComponentInParent<UICon_Gacha>();
}
const ShownDraw& UICon_Confirm_Gacha::Draw() const {
    return Window().Draw();
}

// The window must already hold this draw, because CheckSummonType and Beginning read Draw() and
// not the parameter. Routines of the last draw are stopped first; otherwise a waiting OpenCards or
// MakeUsable would go on with the new cards and buttons.
void UICon_Confirm_Gacha::ConfirmGacha(const ShownDraw& draw) {
    StopAllRoutines();
    Object().SetActive(true);
    ListResultID.Clear();
    // Zeros are logged and left out, so {5, 0, 7} becomes {5, 7}. The layout and the number of
    // cards follow this shorter list.
    for (int i = 0; i < draw.iReusltList.Count(); ++i)
        if (draw.iReusltList[i] != 0)
            ListResultID.Add(draw.iReusltList[i]);
        else
            Log::Info("GachaType  {}   {}{}", ToInt(draw.enGacha_Type), i,
                      Words("UICon_Confirm_Gacha.ConfirmGacha.201.101"));
    ShowPart(OpenOne, ListResultID.Count() <= 1);
    ShowPart(OpenAll, ListResultID.Count() > 1);
    CheckSummonType();
    // Kept in a variable because Beginning may roll a chance: a second call could pick a clip that
    // doesn't fit the picture shown.
    const int beginning = Beginning();
    // The order must match the numbers from Beginning: 0 is the plain show, and the others rise
    // with the grade.
    static constexpr const char* Clips[]{"GachaAni_Fail", "GachaAni_2_grade_Ani", "GachaAni_3_grade_Ani",
                                         "GachaAni_4_grade_Ani"};
    for (int i = 0; i < Beginnings.Count(); ++i) ShowPart(Beginnings[i], i == beginning);
    for (const Ref<Image>& image : Image_Beginning)
        image->SetSprite(UIManager::instance->GetSprite(
            draw.enGacha_Type == GachaType::SUHO ? "Item_Egg" : "Item_Box_01", AtlasType::BundleIconAtlas));
    // The picture grows from 0.3 to full size in exactly the length of its clip.
    if (Beginnings.Has(beginning)) {
        Beginnings[beginning]->SetLocalScale(Vector3::One * 0.3f);
        Tween::ScaleTo(Beginnings[beginning], 1, Animation::Length(Clips[beginning]));
    }
    // AnimSkip may have left the speed at 1000.
    Anim_Gacha->Speed = 1;
    Anim_Gacha->Play(Clips[beginning]);
    ShowPart(go_Button_Skip, true);
}

// --- The cards

static bool IsClosed(const Ref<ListItem_Gacha>& box) {
    // Cards that aren't in use don't count as closed, or BoxOpenCount would wait for them without
    // end.
    return box->bIsUsable() && !box->IsOpen();
}

// Cards refers to the window's own list, so Boxes can return it although the Layout is a
// temporary.
UICon_Confirm_Gacha::Layout UICon_Confirm_Gacha::LayoutOf(SummonType kind) {
    if (kind == SummonType::Summon) return {SummonCon, SummonGachaBox};
    return kind == SummonType::Synthesis ? Layout{SynthesisCon, SynthesisGachaBox} : Layout{RedrawCon, RedrawBox};
}
List<Ref<ListItem_Gacha>>& UICon_Confirm_Gacha::Boxes() {
    return LayoutOf(Draw()._SummonType).Cards;
}
// The cards of a synthesis stand in pairs. If there are few results, only the first card of each pair is used.
void UICon_Confirm_Gacha::CheckSummonType() {
    ShowPart(Go_ScaleControl, false);
    // All three layouts are cleared, not just the one in use, since the last draw may have been of
    // another kind.
    for (const SummonType kind : {SummonType::Summon, SummonType::Synthesis, SummonType::Redraw}) {
        const Layout layout = LayoutOf(kind);
        for (const auto& card : layout.Cards) card->Clear();
        ShowPart(layout.Box, kind == Draw()._SummonType);
    }
    const int pairs = SynthesisGacha_Parent_Parent.Count();
    // With 5 pairs and 3 results, the step is 2: the results go to cards 0, 2 and 4, and the last
    // two pairs are hidden. With 6 results the step is 1 and all pairs are shown.
    const bool isAlone = Draw()._SummonType == SummonType::Synthesis && ListResultID.Count() <= pairs;
    for (int i = 0; i < pairs; ++i) ShowPart(SynthesisGacha_Parent_Parent[i], !isAlone || i < ListResultID.Count());
    const int step = isAlone ? 2 : 1;
    for (int i = 0; i < ListResultID.Count() && Boxes().Has(i * step); ++i) {
        Boxes()[i * step]->Show(Draw().enGacha_Type, ListResultID[i]);
        // The cards can't be clicked until LetOpen allows it.
        Boxes()[i * step]->Button_RayCaster_Enable(false);
    }
    for (const Ref<Button>& button : {Btn_Close, Btn_ReOpen, Btn_ReOpen_Shop, Btn_All}) ShowPart(button, false);
    ShowPart(Text_Kept, false);
    ShowPart(Text_AgainItems, false);
}
// Chooses the show before the cards: it fits the best result, or sometimes hides that there is a good one.
int UICon_Confirm_Gacha::Beginning() const {
    int best = 0;
    if (Draw().enGacha_Type != GachaType::ITEM) // items always have the plain show
        for (int index : ListResultID) best = std::max(best, Drawn::GradeOf(Draw().enGacha_Type, index));
    constexpr int Good = Drawn::Good, Best = 5;
    // The chance is rolled last, only when the best grade is exactly Good and the draw permits it;
    // about one such draw in ten gets the plain show. Still better results are never hidden.
    const bool feigns = best == Good && Draw().Feigns == FakeType::Yes && Draw()._SummonType != SummonType::Redraw &&
                        Random::Range(0, 100) <= 10;
    constexpr int NothingGood = 0, FirstGood = 1; // each good grade has a show of its own
    // Grade Good gives 1, the next grade 2, and so on; grades above Best count as Best. The
    // highest number is thus 1 + Best - Good, which must remain a valid place in Clips, as
    // ConfirmGacha uses it there unchecked.
    return best < Good || feigns ? NothingGood : FirstGood + (std::min(best, Best) - Good);
}
// The blocking board stays up until LetOpen takes it away.
void UICon_Confirm_Gacha::AnimSetting() {
    ShowPart(Go_BlockingBoard, true);
    Game().SoundEffect("Gotcha_magicle_sound");
}
void UICon_Confirm_Gacha::AnimBoxActive() {
    for (const Ref<SceneObject>& beginning : Beginnings) ShowPart(beginning, false);
    ShowPart(Go_ScaleControl, true);
    Window().ResultsShown();
}
void UICon_Confirm_Gacha::IE_AnimWait() {
    Start(LetOpen());
}
void UICon_Confirm_Gacha::AnimReStart() {
    ShowPart(Btn_Close, true);
    ShowPart(Btn_ReOpen, true);
    ShowPart(Btn_All, false);
}
void UICon_Confirm_Gacha::SkipButton_ActiveSet(bool on) {
    ShowPart(go_Button_Skip, on);
}
// A null means that the sound of all other pieces fits guardians, too.
struct CardSound {
    const char *OfAll, *OfGuardians = nullptr;
};
// The place in this table is the index given to AudioClipSetting and AudioClipLoop, so the order
// matters. Index 1 plays EggPushing_01 for guardians and GotchaPushing_01 for the rest.
static constexpr CardSound CardSounds[]{{"GotchaPushing_High_05"},
                                        {"GotchaPushing_01", "EggPushing_01"},
                                        {"Gotcha_touchcancle_sound_01"},
                                        {"Gotcha_magicle_sound"},
                                        {"Gotcha_Open_06", "Suho_Open_01"},
                                        {"Gotcha_Open_06", "Suho_Open_01"},
                                        {"Gotcha_AfterOpen_18"},
                                        {"Gotcha_AfterOpen_23"},
                                        {"Gotcha_AfterOpen_20"},
                                        {"Gotcha_AfterOpen_04"},
                                        {"GotchaPushing_High_04"}};
void UICon_Confirm_Gacha::AudioClipSetting(int index) {
    PlaySound(audioSoure, index);
}
void UICon_Confirm_Gacha::AudioClipLoop(int index) {
    PlaySound(audioLoopSoure, index);
}
// The source is taken by reference for two reasons: one created here at first use is stored in the
// field for later calls, and comparing its address with that of audioLoopSoure tells whether the
// sound should loop.
void UICon_Confirm_Gacha::PlaySound(Ref<AudioSource>& source, int index) {
    if (index < 0 || index >= static_cast<int>(std::size(CardSounds)))
        return Log::Error("AudioClipSetting Error -{}", index);
    if (!source) source = Object().AddComponent<AudioSource>();
    const CardSound& sound = CardSounds[index];
    const bool isGuardian = Draw().enGacha_Type == GachaType::SUHO && sound.OfGuardians;
    ListItem_Gacha::AudioClipSetting(*source, isGuardian ? sound.OfGuardians : sound.OfAll, &source == &audioLoopSoure);
}

// Shows the button that opens all cards at once, but keeps it dead for 0.7 seconds, after which
// the cards become clickable too.
Routine UICon_Confirm_Gacha::LetOpen() {
    ShowPart(Go_BlockingBoard, false);
    ShowPart(Btn_All, true);
    Btn_All->SetInteractable(false);
    co_await Seconds(0.7f);
    Btn_All->SetInteractable(true);
    for (const auto& box : Boxes()) box->Button_RayCaster_Enable(true);
    ShowPart(go_Button_Skip, false);
    // Without results there is no card to open, so the closing buttons are brought up from here.
    if (ListResultID.Empty()) BoxOpenCount();
}
void UICon_Confirm_Gacha::AnimSkip() {
    // The clip is rushed through rather than stopped, because clips call functions of this window.
    Anim_Gacha->Speed = 1000;
}

// The button stays dead while OpenCards runs, so two runs can't overlap.
void UICon_Confirm_Gacha::AllOpen() {
    Btn_All->SetInteractable(false);
    Start(OpenCards());
}
// Opens the plain cards first and leaves the good ones for another press. With 8 plain and 2 good
// cards, the first press takes about 0.3 seconds; the second opens the good ones slowly, half a
// second apart. If no plain card is closed, the first press opens the good ones.
Routine UICon_Confirm_Gacha::OpenCards() {
    List<Ref<ListItem_Gacha>> plain, good;
    for (const Ref<ListItem_Gacha>& box : Boxes())
        if (IsClosed(box)) (box->Grade() < Drawn::Good ? plain : good).Add(box);
    const bool opensGood = plain.Empty();
    for (const Ref<ListItem_Gacha>& box : opensGood ? good : plain) {
        if (!IsClosed(box)) continue; // the player has opened it meanwhile
        co_await Seconds(opensGood ? 0.5f : 0.04f);
        box->OnBoxClick(opensGood);
    }
    Btn_All->SetInteractable(true);
}
void UICon_Confirm_Gacha::ShowLarge(int index) {
    Window().ShowLarge(Draw().enGacha_Type, index);
}

// --- After the last card

void UICon_Confirm_Gacha::BoxOpenCount() {
    // Each call before the last card is opened ends here.
    if (std::any_of(Boxes().begin(), Boxes().end(), IsClosed)) return;
    const bool isSynthesis = Draw()._SummonType == SummonType::Synthesis;
    const UICon_Gacha::Again again = Window().AnotherDraw();
    // If no further synthesis is offered, the panel's list of materials is reset.
    if (isSynthesis && !again.IsOffered)
        if (auto* panel = Window().SynthesisPanel()) panel->ResetSynthesisList();
    const bool usesItem = Draw().IsPaidWithItem;
    ShowPart(Btn_All, false);
    ShowPart(Btn_Close, true);
    // At most one of the two buttons for another draw is shown: this one for a price in goods,
    // Btn_ReOpen_Shop for draws paid with an item.
    ShowPart(Btn_ReOpen, again.IsOffered && !usesItem);
    Window().ShowPrice(Image_AgainPrice, Text_AgainPrice);
    ShowPart(Btn_ReOpen_Shop, again.IsOffered && usesItem);
    ShowPart(Text_AgainItems, again.IsOffered && usesItem);
    Text_AgainItems->SetText(UICon_Gacha::TakenFrom(again));
    ShowPart(Text_Kept, again.IsOffered && Draw()._SummonType == SummonType::Summon);
    // An offered draw that can't be paid keeps its button visible but dead, with the reason
    // attached.
    Btn_ReOpen->SetWhyDead(again.IsPossible ? "" : ShortageText(Draw().enGoods_Type, Draw().Goobs));
    Btn_ReOpen_Shop->SetWhyDead(again.IsPossible ? "" : Words("UICon_Gacha.NothingLeft"));
    // A synthesis that can go on rests for 1 second, everything else for 1.5.
    HoldBack(isSynthesis && again.IsPossible ? 1 : 1.5f, again.IsPossible);
}
// The player may press once more than there are cards, so the buttons rest for a moment.
void UICon_Confirm_Gacha::HoldBack(float seconds, bool canGoOn) {
    List<Ref<Button>> buttons{Btn_ReOpen, Btn_ReOpen_Shop, Btn_Close};
    for (const Ref<Button>& button : buttons) button->SetInteractable(false);
    // If no further draw is possible, only the closing button wakes up again.
    if (!canGoOn) buttons = {Btn_Close};
    Start(MakeUsable(seconds, buttons));
}
// The list is taken by value, because the one in HoldBack is gone by the time the wait ends.
Routine UICon_Confirm_Gacha::MakeUsable(float seconds, List<Ref<Button>> buttons) {
    co_await Seconds(seconds);
    for (const Ref<Button>& button : buttons) button->SetInteractable(true);
}

// This and the next two methods leave the work to the window, which owns the draw.
void UICon_Confirm_Gacha::ClickReOpen() {
    Window().ClickReGacha();
}
void UICon_Confirm_Gacha::ReOpen_Shop() {
    Window().ReOpen_Shop();
}
void UICon_Confirm_Gacha::ClickClose() {
    Window().Close();
}
