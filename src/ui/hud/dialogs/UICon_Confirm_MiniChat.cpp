/*
 * Shows one speech at a time in a bubble that types its text and moves out of the way.
 * Confirm_MiniChat stores the speech, and MiniChat opens the bubble at once or after the delay.
 * From then on Step keeps it off targets and windows and counts down its life. Figures load on
 * their own, and ShowSpine picks the visible one by name. Close stops both the typing and a
 * delayed opening.
 */
#include "ui/hud/dialogs/UICon_Confirm_MiniChat.h"

#include "engine/Clock.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/WindowsInSight.h"
#include "game/texts/TextColours.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Figures.h"
#include "ui/framework/widgets/TypeWriterEffect.h"
#include "ui/hud/dialogs/BubblePlaces.h"

COMPONENT(UICon_Confirm_MiniChat, UICon,
          FIELDS(Rect_InnerContainer, Image_NPC, Text_Info, SpineCon, _obj_BaseSpine, fXval, fYval),
          ACTIONS(MiniChat, SetSpine))
// Several people speak in the lessons, and each has a portrait.
OPTIONAL(UICon_Confirm_MiniChat, SpineCon, _obj_BaseSpine, SetSpine)

static std::string Coloured(const std::string& text) {
    return TextColours::StringFormat(text, TextColours::Chat);
}

void UICon_Confirm_MiniChat::Confirm_MiniChat(const GuideSpeech& speech) {
    Object().SetAsLastSibling();
    Image_NPC->SetSprite(UIManager::instance->GetSprite(speech.Name, AtlasType::BundleIconAtlas));
    str_Typing = speech.Talk;
    AudioClip = speech.AudioClip;
    LifeTime = speech.LifeTime;
    Delay = speech.Delay;
    talkPosType = speech.Side;
    // Removes the figure of the speaker before; another one can be set after this call.
    SetSpine("");
    if (Delay <= 0)
        MiniChat();
    else
        After("MiniChat", Delay);
}

void UICon_Confirm_MiniChat::MiniChat() {
    Open();
    // The bubble is as wide as its longest line.
    constexpr float Beside = 240, Least = 460, Most = 760;
    // The whole text is set only to measure it, then cleared for the typing. A text 300 wide gives
    // 540, one of 100 gives the least, 460, and one of 700 the most, 760.
    Text_Info->SetText(Coloured(str_Typing));
    Rect_InnerContainer->SetWidth(std::clamp(Text_Info->PreferredWidth() + Beside, Least, Most));
    Text_Info->SetText("");
    // Lets StayOffWindows look for a place in the first frame instead of waiting out a pause from
    // the speech before.
    nextLook = 0;
    isAway = false;
    PosSetting();
    TypingSetting();
    Play_Sound(AudioClip);
}

void UICon_Confirm_MiniChat::PosSetting() {
    Rect_InnerContainer->SetAnchor(talkPosType == TalkPosType::좌측중단 ? Vector2{0, 1} : Vector2{1, 0.5f});
    Rect_InnerContainer->SetAnchoredPosition({fXval, fYval});
}

void UICon_Confirm_MiniChat::TypingSetting() {
    const Ref<TypeWriterEffect> letters = TypeWriterEffect::On(Text_Info);
    letters->fDelay = 0.016f;
    letters->ShowTyping(str_Typing, Coloured);
}

// --- The figure

void UICon_Confirm_MiniChat::SetSpine(const std::string& StrSpineName) {
    wantedSpine = StrSpineName;
    if (SpineCon && !wantedSpine.empty() && !Dic_Spine.Contains(wantedSpine)) Start(_GetBundle_Spine(wantedSpine));
    // While a new figure loads, no name matches and the layout's own figure is hidden too, so the
    // place stays empty until the routine calls ShowSpine again.
    ShowSpine();
}
Routine UICon_Confirm_MiniChat::_GetBundle_Spine(std::string partName) {
    co_await FigureLoads(partName);
    // The same figure may have been asked for twice while it loaded; the second routine must not
    // make another.
    if (Dic_Spine.Contains(partName)) co_return;
    if (const Ref<SceneObject> figure = MakeFigure(partName, SpineCon)) Dic_Spine.Add(partName, figure);
    ShowSpine();
}
void UICon_Confirm_MiniChat::ShowSpine() {
    ShowPart(_obj_BaseSpine, wantedSpine.empty());
    for (const auto& [name, figure] : Dic_Spine) ShowPart(figure, name == wantedSpine);
}

// --- Where the bubble stands

// Only a bubble at the left makes way. At the right nothing is explained.
void UICon_Confirm_MiniChat::StayBeside() {
    if (talkPosType != TalkPosType::좌측중단) return;
    if (WindowsInSight::IsWindowOpen()) return StayOffWindows();
    if (isAway) PosSetting(); // the window is closed, and the bubble would cover the main screen there
    isAway = false;
    RectTransform& bubble = *Rect_InnerContainer;
    const float height = BubblePlaces::HeightBesideTarget(bubble, fYval);
    // Moves the bubble only when the height differs, as this runs in each step.
    if (height != bubble.AnchoredPosition().Y) bubble.SetAnchoredPosition({fXval, height});
}
void UICon_Confirm_MiniChat::StayOffWindows() {
    constexpr double Pause = 0.4;
    const double time = Clock::ExactRealTime();
    // The search among the windows runs at most every 0.4 seconds: after one at 10.0, the next
    // comes at 10.4 or later.
    if (time < nextLook) return;
    nextLook = time + Pause;
    const Rect now = Rect_InnerContainer->ScreenBox(), best = BubblePlaces::AmongWindows(now, Object());
    if (best == now) return;
    const Vector3 at = Rect_InnerContainer->Object().Position();
    // Moves the bubble by the distance between the two boxes: from X 100 to 340 adds 240 to its
    // position.
    Rect_InnerContainer->Object().SetPosition({at.X + best.X - now.X, at.Y + best.Y - now.Y, at.Z});
    isAway = true;
}

void UICon_Confirm_MiniChat::Step() {
    StayBeside();
    // A bubble without a time limit still makes way, so this check comes after StayBeside.
    if (LifeTime == 0) return;
    LifeTime -= Clock::FrameTime();
    if (LifeTime <= 0) Close();
}
void UICon_Confirm_MiniChat::Close() {
    LifeTime = 0;
    // Typing must end before the text is cleared below, or further letters could appear in it.
    TypeWriterEffect::On(Text_Info)->Break();
    CancelDelayed("MiniChat");
    UICon::Close();
    Image_NPC->SetSprite(nullptr);
    Text_Info->SetText("");
}
