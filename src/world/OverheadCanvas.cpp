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
#include "world/SpeechBubble.h"

COMPONENT(OverheadCanvas, Component, FIELDS(Height, Scale), ACTIONS())

static bool areHidden = false;

void OverheadCanvas::HideAll(bool hide) {
    areHidden = hide;
    for (const OverheadCanvas* plate : Shown<OverheadCanvas>::All()) plate->GetComponent<Canvas>()->SetEnabled(!hide);
}

void OverheadCanvas::Created() {
    GetComponent<Canvas>()->RenderMode = Canvas::Mode::World;
    group = GetComponent<CanvasGroup>();
    if (!group) group = Object().AddComponent<CanvasGroup>();
    RectTransform& area = *Object().GetComponent<RectTransform>();
    area.SetAnchor({0.5f, 0.5f});
    area.SetPivot({0.5f, 0});
    area.SetSize({460, 260});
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
    const auto labelOf = [this](const char* name) {
        const Ref<SceneObject> label = Object().FindBelow(name);
        return label ? label->GetComponent<Text>() : nullptr;
    };
    nameLabel = labelOf("Text_Name");
    titleLabel = labelOf("Text_Role");
    if (!titleLabel) titleLabel = labelOf("Text_MyungHo");
    for (const char* name : {"HpMpContainer", "Slider_Hp"})
        if (const Ref<SceneObject> bar = Object().FindBelow(name)) bars.push_back(bar);
    for (const char* name : {"Image_Attacker", "Image_Defence"})
        if (const Ref<SceneObject> mark = Object().FindBelow(name)) sideMarks.push_back(mark);
    const Ref<SceneObject> line = nameLabel ? nameLabel->Object().Parent() : nullptr;
    for (int i = 0; line && line.Get() != &Object() && i < line->ChildCount(); ++i)
        if (line->Child(i).Get() != &nameLabel->Object()) besideName.push_back(line->Child(i));
    FindLines();
    bubble = Object().GetComponentInChildren<SpeechBubble>(true);
    crown = Object().FindBelow("Image_Title");
    foeMark = Object().FindBelow("FoeMark");
    HangOverHead();
}
// Marks that tell friend from foe stay over the head when there is no room for the name.
static bool StaysUnnamed(const std::string& mark) {
    return mark == "AttackerMark" || mark == "SelfDefensemark" || mark == "PartyMark";
}
// Each line of the plate fades as a whole. In the line of the name each part fades for itself, so that those marks can
// stay.
void OverheadCanvas::FindLines() {
    const auto add = [this](const Ref<SceneObject>& part) {
        Ref<CanvasGroup> line = part->GetComponent<CanvasGroup>();
        if (!line) line = part->AddComponent<CanvasGroup>();
        if (std::ranges::find(lines, line) == lines.end()) lines.push_back(line);
    };
    for (const char* name : {"Text_Name", "Text_Role", "Text_MyungHo", "HpMpContainer", "Slider_Hp", "Slider_Mp"}) {
        Ref<SceneObject> line = Object().FindBelow(name);
        while (line && line->Parent().Get() != &Object()) line = line->Parent();
        if (!line) continue;
        if (!line->FindBelow("AttackerMark")) {
            add(line);
            continue;
        }
        for (int i = 0; i < line->ChildCount(); ++i) {
            const Ref<SceneObject> beside = line->Child(i);
            if (StaysUnnamed(beside->Name())) continue;
            add(beside);
            if (!beside->GetComponent<LayoutElement>()) beside->AddComponent<LayoutElement>();
        }
    }
    isNameSeen.reset(); // none of them was shown or hidden yet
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
        standing = body ? Height : Height + TallHat;
        Object().SetLocalPosition({0, standing, 0});
        return;
    }
    isOfItem = true;
    standing = 0.7f;
    Object().SetLocalPosition({0, standing, 0});
}

void OverheadCanvas::Enabled() {
    Shown<OverheadCanvas>::Add(this);
    GetComponent<Canvas>()->SetEnabled(!areHidden);
}
void OverheadCanvas::Disabled() {
    Shown<OverheadCanvas>::Remove(this);
}

// --- What the plate shows

bool OverheadCanvas::IsOwn() const {
    return owner && owner->myType == CharacterType::YOU;
}
bool OverheadCanvas::HasBars() const {
    return std::ranges::any_of(bars, [](const Ref<SceneObject>& bar) { return bar && bar->ActiveInHierarchy(); });
}
bool OverheadCanvas::HasTrade() const {
    return body && titleLabel && !titleLabel->GetText().empty() && titleLabel->Object().ActiveInHierarchy();
}
bool OverheadCanvas::HasSideMark() const {
    return std::ranges::any_of(sideMarks,
                               [](const Ref<SceneObject>& mark) { return mark && mark->ActiveInHierarchy(); });
}
bool OverheadCanvas::IsSoldier() const {
    const Ref<NPC> npc = body ? owner.As<NPC>() : nullptr;
    return npc && npc->FightsForCastle();
}
bool OverheadCanvas::Fights() const {
    if (!owner || owner->deadOrAlive == DeadOrAlive::DEAD) return false;
    if (IsOwn() || HasBars() || IsSoldier()) return true;
    const Ref<NPC> npc = body ? owner.As<NPC>() : nullptr;
    return npc && npc->Row() && npc->Row()->HasBossBar(); // its life isn't shown over its head
}

// --- Showing and moving it

void OverheadCanvas::SetVisible(bool isThere, bool isNamed) {
    const bool isOutOfPicture = IsOwn() && Game().bOperator[OperatorMode::WithoutNames];
    isThere = isThere && !isOutOfPicture;
    if (isSeen == isThere && isNameSeen == isNamed) return;
    isSeen = isThere;
    isNameSeen = isNamed;
    group->SetAlpha(isThere ? 1 : 0);
    for (const Ref<CanvasGroup>& line : lines) {
        line->SetAlpha(isNamed ? 1 : 0);
        if (const Ref<LayoutElement> beside = line->GetComponent<LayoutElement>()) beside->SetIgnoresLayout(!isNamed);
    }
}

void OverheadCanvas::ShowTitle(const Rect& box, float unit) {
    constexpr float Edge = 4; // in units of the canvas
    if (!titleLabel) return;
    const float width = titleLabel->PreferredWidth() * unit;
    const Rect title{box.Center().X - width / 2, box.Y + box.Height - (LineHeight - Edge) * unit, width,
                     (LineHeight - 2 * Edge) * unit};
    const bool isCut = std::ranges::any_of(BoxesOfScreen(), [&](const Rect& part) { return part.Overlaps(title); });
    titleLabel->Object().SetLocalScale(isCut ? Vector3::Zero : Vector3::One);
}

void OverheadCanvas::Raise(float units) {
    // Further than Far it jumps, since the player would see it fly.
    constexpr float Near = 0.01f, Speed = 10, Far = 1.5f;
    if (std::abs(units - raised) < 0.0001f) return;
    raised = isOfItem || std::abs(units - raised) < Near || std::abs(units - raised) > Far
                 ? units
                 : Lerp(raised, units, Clamp01(Clock::FrameTime() * Speed));
    Object().SetLocalPosition({0, standing + raised, 0});
}

void OverheadCanvas::MoveAside(float units, float newLean) {
    constexpr float Near = 1, Speed = 10;
    if (std::abs(units - aside) < 0.01f && std::abs(newLean - lean) < 0.01f) return;
    lean = newLean;
    aside =
        isOfItem || std::abs(units - aside) < Near ? units : Lerp(aside, units, Clamp01(Clock::FrameTime() * Speed));
    RectTransform& area = *Object().Rectangle();
    area.SetPivot({0.5f - (aside + lean) / area.Size().X, 0});
}

void OverheadCanvas::HangBubble(float unit, bool isNamed, std::span<const Rect> names) {
    if (!bubble) return;
    const bool speaks = bubble->Object().ActiveInHierarchy();
    if (speaks != isSpeaking) {
        isSpeaking = speaks;
        GetComponent<Canvas>()->SetSortingOrder(speaks ? 1 : 0); // in front of other names
        bubble->GoToMiddle();                                    // where new words begin
    }
    const auto place = speaks ? Canvas::PlaceInWorld(Object().Position()) : std::nullopt;
    if (!place) return;
    std::vector<Rect> taken = OtherFighters();
    const std::vector<Rect>& panels = BoxesOfScreen();
    taken.insert(taken.end(), panels.begin(), panels.end());
    taken.insert(taken.end(), names.begin(), names.end());
    const auto height = isNamed ? std::nullopt : std::optional(LowestName());
    bubble->Hang({.Place = *place, .Unit = unit, .Aside = (aside + lean) * unit, .Height = height}, taken);
}
