#include "ui/hud/dialogs/UICon_Confirm_MiniChat.h"

#include "engine/Clock.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/texts/TextColours.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/GivesWay.h"
#include "ui/framework/widgets/TypeWriterEffect.h"
#include "ui/tutorial/TutorialEditor.h"

COMPONENT(UICon_Confirm_MiniChat, UICon, FIELDS(Rect_InnerContainer, Image_NPC, Text_Info, fXval, fYval),
          ACTIONS(MiniChat))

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
    if (Delay <= 0)
        MiniChat();
    else
        After("MiniChat", Delay);
}

void UICon_Confirm_MiniChat::MiniChat() {
    Open();
    // The bubble is as wide as its longest line.
    constexpr float Beside = 240, Least = 460, Most = 760;
    Text_Info->SetText(Coloured(str_Typing));
    Rect_InnerContainer->SetSize(
        {std::clamp(Text_Info->PreferredWidth() + Beside, Least, Most), Rect_InnerContainer->Height()});
    Text_Info->SetText("");
    nextLook = 0;
    isAway = false;
    PosSetting();
    TypingSetting();
    Play_Sound(AudioClip);
}

void UICon_Confirm_MiniChat::PosSetting() {
    const bool isLeft = talkPosType == TalkPosType::좌측중단, isRight = talkPosType == TalkPosType::우측중단;
    Rect_InnerContainer->SetAnchor(isLeft ? Vector2{0, 1} : isRight ? Vector2{1, 0.5f} : Vector2{0, 0});
    Rect_InnerContainer->SetAnchoredPosition(isLeft || isRight ? Vector2{fXval, fYval} : Vector2{0, 0});
}

void UICon_Confirm_MiniChat::TypingSetting() {
    const Ref<TypeWriterEffect> letters = TypeWriterEffect::On(Text_Info);
    letters->fDelay = 0.016f;
    letters->ShowTyping(str_Typing, Coloured);
}

// --- Where the bubble stands

static Ref<SceneObject> PointedAt() {
    const auto tutorial = UIManager::instance->Find<TutorialEditor>(enum_UICon::Tutorial);
    return tutorial ? tutorial->PointsAt() : nullptr;
}
static std::optional<Rect> PointedBox() { // what the tutorial points at, with the arrow above it
    constexpr float Arrow = 0.09f;        // part of the screen's height
    const Ref<SceneObject> target = PointedAt();
    if (!target || !target->Rectangle()) return std::nullopt;
    const Rect box = target->Rectangle()->ScreenBox();
    const float room = Input::ScreenSize().Y * Arrow;
    return Rect{box.X - room, box.Y - room, box.Width + 2 * room, box.Height + 2 * room};
}

static float EdgeOfScreen() {
    constexpr float Edge = 0.012f; // part of the screen's height
    return Input::ScreenSize().Y * Edge;
}

// Places where a box of that size could stand, spread evenly over the whole screen.
static std::vector<Rect> PlacesOnScreen(const Rect& box) {
    constexpr int Columns = 9, Rows = 9;
    const Vector2 screen = Input::ScreenSize();
    const float edge = EdgeOfScreen();
    const Vector2 room{screen.X - box.Width - 2 * edge, screen.Y - box.Height - 2 * edge};
    std::vector<Rect> places;
    for (int row = 0; row < Rows; ++row)
        for (int column = 0; column < Columns; ++column)
            places.push_back({edge + room.X * static_cast<float>(column) / (Columns - 1),
                              edge + room.Y * static_cast<float>(row) / (Rows - 1), box.Width, box.Height});
    return places;
}

// How much the bubble would disturb at that place: the number of things that it covers, and a little for its distance
// from its usual place at the lower left.
static float HarmAt(const Rect& place, const FreeRoom& things, const std::optional<Rect>& pointed) {
    constexpr float OverStick = 0.12f; // part of the screen's height
    constexpr float Far = 6;           // being a whole screen's width away is as bad as covering so many things
    constexpr float OnPointed = 1000;  // covering what the tutorial points at is worse than anything else
    const Vector2 screen = Input::ScreenSize();
    const float way = std::hypot(place.X - EdgeOfScreen(), place.Y - screen.Y * OverStick) / screen.X;
    return (pointed && pointed->Overlaps(place) ? OnPointed : 0) + static_cast<float>(things.CountUnder(place)) +
           way * Far;
}

// The place where the bubble disturbs least. It stays at `now` unless another place is clearly better.
static Rect BestPlace(const Rect& now, const FreeRoom& things) {
    const std::optional<Rect> pointed = PointedBox();
    Rect best = now;
    float least = HarmAt(now, things, pointed) - 1;
    for (const Rect& place : PlacesOnScreen(now))
        if (const float harm = HarmAt(place, things, pointed); harm < least) {
            least = harm;
            best = place;
        }
    return best;
}
// The bubble explains the window that is open, so it must not cover what the player reads there.
void UICon_Confirm_MiniChat::StayOffWindows() {
    constexpr double Pause = 0.4;
    const double time = Clock::ExactRealTime();
    if (time < nextLook) return;
    nextLook = time + Pause;
    const Rect now = Rect_InnerContainer->ScreenBox(), best = BestPlace(now, FreeRoom(&Object()));
    if (best == now) return;
    const Vector3 at = Rect_InnerContainer->Object().Position();
    Rect_InnerContainer->Object().SetPosition({at.X + best.X - now.X, at.Y + best.Y - now.Y, at.Z});
    isAway = true;
}

// What the tutorial points at, with the arrow above it and the labels in the same row.
static Rect BoxWithRow(const RectTransform& target, float unit) {
    const float margin = 20 * unit, arrow = 90 * unit, row = 450 * unit;
    const Rect box = target.ScreenBox();
    return {box.X - row, box.Y - margin, box.Width + 2 * row, box.Height + margin + arrow};
}
// A bubble at the left has four places to choose from. It doesn't cover what the tutorial points at.
void UICon_Confirm_MiniChat::StayBeside() {
    if (talkPosType != TalkPosType::좌측중단) return;
    if (GivesWay::IsWindowOpen()) return StayOffWindows();
    if (isAway) PosSetting(); // the window is closed, and the bubble would cover the main screen there
    isAway = false;
    const Ref<SceneObject> target = PointedAt();
    if (!target) return;
    RectTransform& bubble = *Rect_InnerContainer;
    const Rect box = bubble.ScreenBox();
    const float unit = box.Height / bubble.Height(), now = bubble.AnchoredPosition().Y;
    const auto covers = [&](float height) { // would the bubble cover the target at this height?
        const Rect there{box.X, box.Y + (height - now) * unit, box.Width, box.Height};
        return target->Rectangle() && BoxWithRow(*target->Rectangle(), unit).Overlaps(there);
    };
    const std::array<float, 4> heights{fYval, -560, -770, -90}; // the usual height first; measured from the upper edge
    const auto* free = std::ranges::find_if_not(heights, covers);
    if (free != heights.end() && *free != now) bubble.SetAnchoredPosition({fXval, *free});
}

void UICon_Confirm_MiniChat::Step() {
    StayBeside();
    if (LifeTime == 0) return;
    LifeTime -= Clock::FrameTime();
    if (LifeTime <= 0) Close();
}
void UICon_Confirm_MiniChat::Close() {
    LifeTime = 0;
    TypeWriterEffect::On(Text_Info)->Break();
    CancelDelayed("MiniChat");
    UICon::Close();
    Image_NPC->SetSprite(nullptr);
    Text_Info->SetText("");
}
