/*
 * Sets up a name plate, tells what it shows, and moves it. Created styles the canvas. Started then
 * hangs it on its owner and measures where name and bars begin, and Enabled and Disabled keep it
 * in the list of shown plates. From there one pass over that list asks each plate for its boxes,
 * lets NamePlaces spread them, and comes back through SetVisible, Raise, MoveAside and HangBubble.
 * What these steps share from frame to frame is kept in hangs.
 */
#include "world/OverheadCanvas.h"

#include "engine/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutElement.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/world/Shown.h"
#include "game/state/OperatorModes.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/SpeechBubble.h"
#include "world/control/Fighting.h"

COMPONENT(OverheadCanvas, Component, FIELDS(Height, Scale), ACTIONS())

static bool areHidden = false;

// Switches the canvas alone, so plates stay in the list and go on being placed. A plate that is
// enabled later reads areHidden in Enabled.
void OverheadCanvas::HideAll(bool hide) {
    areHidden = hide;
    for (const OverheadCanvas* plate : Shown<OverheadCanvas>::All()) plate->GetComponent<Canvas>()->SetEnabled(!hide);
}

void OverheadCanvas::Created() {
    GetComponent<Canvas>()->RenderMode = Canvas::Mode::World;
    group = GetComponent<CanvasGroup>();
    // SetVisible works through the alpha of this group, so every plate needs one.
    if (!group) group = Object().AddComponent<CanvasGroup>();
    RectTransform& area = *Object().GetComponent<RectTransform>();
    area.SetAnchor({0.5f, 0.5f});
    // The middle of the lower edge lies on the point where the plate hangs. MoveAside shifts this
    // pivot, and divides by the width set here.
    area.SetPivot({0.5f, 0});
    area.SetMeasuredSize({460, 260});
    // Names are as wide as their text, and the marks beside them follow.
    for (const Ref<HorizontalLayout>& line : Object().GetComponentsInChildren<HorizontalLayout>(true))
        line->SetControlsSize(true, true);
    // Only buttons take touches. All others go on to whoever stands behind the plate.
    for (const Ref<Image>& picture : Object().GetComponentsInChildren<Image>(true))
        picture->TakesTouches = picture->GetComponent<Button>() != nullptr;
    Object().SetLocalScale({Scale, Scale, Scale});
    Object().SetLocalPosition({0, 2 + Height, 0});
}

void OverheadCanvas::Started() {
    // This goes first, since it finds the owner from whom FindParts takes the labels and bars.
    HangOverHead();
    FindParts();
    bubble = Object().GetComponentInChildren<SpeechBubble>(true);
}
// Hangs the plate on the top of the head, so that it follows a character who jumps, grows or mounts.
void OverheadCanvas::HangOverHead() {
    for (Ref<SceneObject> above = Object().Parent(); above; above = above->Parent()) {
        Ref<Character> character = above->GetComponent<Character>();
        if (!character) continue;
        owner = character;
        constexpr float TallHat = 0.22f; // only people wear one
        if (character.As<NPC>()) body = above;
        Object().SetParent(character->topPos, Keep::Local);
        // With a Height of 0.1 an NPC's plate hangs 0.1 over topPos, and a player's 0.1 + 0.22 =
        // 0.32.
        hangs.Standing = body ? Height : Height + TallHat;
        Object().SetLocalPosition({0, hangs.Standing, 0});
        return;
    }
    // No character is above it, so owner stays null, and Raise and MoveAside then jump instead of
    // gliding.
    hangs.Standing = 0.7f;
    Object().SetLocalPosition({0, hangs.Standing, 0});
}
// Where the lower edge of a part of the plate is, in units of the canvas.
static float LowerEdgeOf(const SceneObject& part, const SceneObject& canvas) {
    // Adds up the local heights from the part to the canvas, whose own is left out. A lower edge
    // at -10 in a part at 30 inside a line at 50 gives 70. Scales in between aren't counted.
    float height = part.Rectangle()->Area().Y;
    for (const SceneObject* at = &part; at && at != &canvas; at = at->Parent().Get()) height += at->LocalPosition().Y;
    return height;
}
void OverheadCanvas::FindParts() {
    if (const Ref<PC> player = owner.As<PC>()) {
        nameLabel = player->Text_Name;
        titleLabel = player->Text_MyungHo;
        bars = {player->Slider_Hp, player->Slider_Mp};
        sideMarks = {&player->Image_Attacker->Object(), &player->Image_Defence->Object()};
        crown = &player->Image_Title->Object();
    } else if (const Ref<NPC> npc = owner.As<NPC>()) {
        nameLabel = npc->Text_Name;
        titleLabel = npc->Text_Role;
        bars = {npc->HpMpContainer};
    } else {
        nameLabel = Object().GetComponentInChildren<Text>(true);
    }
    const Ref<SceneObject> name = &nameLabel->Object(), around = name->Parent();
    const bool hasLine = around.Get() != &Object(); // things have only a name
    for (int i = 0; hasLine && i < around->ChildCount(); ++i)
        if (around->Child(i) != name) besideName.push_back(around->Child(i));
    lowestName = LowerEdgeOf(hasLine ? *around : *name, Object());
    // Starting from the name keeps lowestBar from ever being above lowestName. NameBox adds the
    // difference to the box's height, so it must not be negative.
    lowestBar = lowestName;
    for (const Ref<SceneObject>& bar : bars) lowestBar = std::min(lowestBar, LowerEdgeOf(*bar, Object()));
}
void OverheadCanvas::Enabled() {
    Shown<OverheadCanvas>::Add(this);
    GetComponent<Canvas>()->SetEnabled(!areHidden);
}
void OverheadCanvas::Disabled() {
    Shown<OverheadCanvas>::Remove(this);
    // Without this NamePlaces would go on answering with the boxes of plates that are gone.
    if (Shown<OverheadCanvas>::All().empty()) NamePlaces::Spread({}); // none is left to do it in the next frame
}

// --- What the plate shows

bool OverheadCanvas::IsOwn() const {
    return owner && owner->myType == CharacterType::YOU;
}
bool OverheadCanvas::HasBars() const {
    return std::ranges::any_of(bars, [](const Ref<SceneObject>& bar) { return bar && bar->ActiveInHierarchy(); });
}
bool OverheadCanvas::HasTrade() const {
    // body is null for players, so an honour title doesn't count. FindName sets such names by the
    // drawn figure's top.
    return body && titleLabel && !titleLabel->GetText().empty() && titleLabel->Object().ActiveInHierarchy();
}
bool OverheadCanvas::HasSideMark() const {
    return std::ranges::any_of(sideMarks,
                               [](const Ref<SceneObject>& mark) { return mark && mark->ActiveInHierarchy(); });
}
bool OverheadCanvas::Fights() const {
    // Asked before IsOwn, so that a dead player has no fight box either.
    if (!owner || owner->deadOrAlive == DeadOrAlive::DEAD) return false;
    if (IsOwn() || HasBars()) return true;
    const Ref<NPC> npc = body ? owner.As<NPC>() : nullptr;
    const bool hasBossBar = npc && npc->Row() && npc->Row()->HasBossBar(); // its life isn't shown over its head
    return hasBossBar || (npc && npc->FightsForCastle());
}

// --- Showing and moving it

void OverheadCanvas::SetVisible(bool isThere) {
    const bool isOutOfPicture = IsOwn() && Game().bOperator[OperatorMode::WithoutNames];
    isThere = isThere && !isOutOfPicture;
    // isSeen starts as true, like the plate itself, so the group is touched only when something
    // changes.
    if (isSeen == isThere) return;
    isSeen = isThere;
    group->SetAlpha(isThere ? 1 : 0);
}

// Glides by a share of the remaining way. At 0.02 s a frame that is a fifth: from 0 towards 1 it
// comes to 0.2, then 0.36. From 0.1 s a frame on it arrives at once.
void OverheadCanvas::Raise(float height) {
    // Further than Far it jumps, since the player would see it fly.
    constexpr float Near = 0.01f, Speed = 10, Far = 1.5f;
    if (std::abs(height - hangs.Raised) < 0.0001f) return;
    hangs.Raised = !owner || std::abs(height - hangs.Raised) < Near || std::abs(height - hangs.Raised) > Far
                       ? height
                       : Lerp(hangs.Raised, height, Clamp01(Clock::FrameTime() * Speed));
    Object().SetLocalPosition({0, hangs.Height(), 0});
}

// The lean is taken over at once, so the plate stays with its figure, while the way to the free
// place is glided.
void OverheadCanvas::MoveAside(float units, float newLean) {
    constexpr float Near = 1, Speed = 10;
    if (std::abs(units - hangs.Aside) < 0.01f && std::abs(newLean - hangs.Lean) < 0.01f) return;
    hangs.Lean = newLean;
    hangs.Aside = !owner || std::abs(units - hangs.Aside) < Near
                      ? units
                      : Lerp(hangs.Aside, units, Clamp01(Clock::FrameTime() * Speed));
    RectTransform& area = *Object().Rectangle();
    // A pivot further left puts the plate further right: 46 units of 460 give 0.4. Raise sets the
    // local x to 0, so a shift kept in the position would be lost.
    area.SetPivot({0.5f - hangs.ToSide() / area.MeasuredSize().X, 0});
}

// Must come after Spread, with self as the very element that it returned: FightsBeside leaves out
// the owner by address, and a copy would make the bubble avoid its own speaker.
void OverheadCanvas::HangBubble(float unit, const NamePlaces::Owner& self) {
    if (!bubble) return;
    const bool speaks = bubble->Object().ActiveInHierarchy();
    if (speaks != isSpeaking) {
        isSpeaking = speaks;
        GetComponent<Canvas>()->SetSortingOrder(speaks ? 1 : 0); // in front of other names
        bubble->GoToMiddle();                                    // where new words begin
    }
    const auto place = speaks ? Canvas::PlaceInWorld(Object().Position()) : std::nullopt;
    if (!place) return;
    std::vector<Rect> taken = NamePlaces::FightsBeside(self);
    const std::vector<Rect>& panels = NamePlaces::BoxesOfScreen();
    taken.insert(taken.end(), panels.begin(), panels.end());
    // In a fight the player must see whom he strikes, while what is said also stands in the chat.
    if (self.Name && GameMain::Instance && IsTradingBlows()) {
        // The plate's own name is among these once it is placed.
        const std::vector<Rect> names = NamePlaces::Names();
        taken.insert(taken.end(), names.begin(), names.end());
    }
    // Stays empty for a plate with a name. Otherwise it is where the name would begin, in units of
    // the canvas, whereas Aside is turned into pixels.
    const auto height = self.Name ? std::nullopt : std::optional(lowestName);
    bubble->Hang({.Place = *place, .Unit = unit, .Aside = hangs.ToSide() * unit, .Height = height}, taken);
}
