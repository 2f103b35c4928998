// How the tutorial shows a step: the dimmed screen, a frame and an arrow at what is to be pressed, marks in the field
// and what somebody says about it.
#include "ui/tutorial/TutorialEditor.h"

#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Camera.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/tutorial/TutorialInfo.h"
#include "ui/tutorial/Tutorial_Control.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- Showing a step

void TutorialEditor::Dim(const TutorialInfo& step) {
    // Both ways end in PointAndTell after step.Delay, through "DelayStart" when the screen is
    // dimmed and through "NotUseFade" when only touches are blocked.
    if (step.UseFade)
        TutorialBGOn(step.Delay);
    else
        DelayUseFade(step.Delay, Blocked);
}
void TutorialEditor::EndDim(const TutorialInfo& step) {
    // A dimmed screen clears at once, whereas without UseFade the call that frees the touches
    // waits for step.Delay again.
    if (step.UseFade)
        TutorialBGOff();
    else
        DelayUseFade(step.Delay, Free);
}
void TutorialEditor::LetGo() {
    TutorialBGOff();
    DelayUseFade(0, Free); // in the next pass: the next step may block them in this one
}

void TutorialEditor::TutorialBG() {
    constexpr float Beyond = 500; // the edges of the screen
    RectTransform& dim = *TutorialBack->Object().Rectangle();
    dim.SetOffsetMax({Beyond, Beyond});
    dim.SetOffsetMin({-Beyond, -Beyond});
}
void TutorialEditor::TutorialBGOn(float Delay) {
    // The cover is enabled right away but keeps its last colour until DelayStart dims it, so it is
    // there before anything is pointed at.
    TutorialBack->SetEnabled(true);
    After("DelayStart", Delay, [this] { DelayStart(); });
}
void TutorialEditor::DelayStart() {
    TutorialBack->SetEnabled(true);
    FadeInOut(true);
    PointAndTell();
}
void TutorialEditor::TutorialBGOff() {
    // A DelayStart still pending would otherwise dim the screen again after the step has ended.
    CancelDelayed("DelayStart");
    FadeInOut(false);
    TutorialBack->SetEnabled(false);
}
void TutorialEditor::FadeInOut(bool Active) {
    FadeColor.A = Active ? MaxAlpha : MinAlpha;
    TutorialBack->SetColor(FadeColor);
    // Block goes in both directions: the one that Tutorial_Control puts on while it sets a step up
    // ends when the screen is dimmed as well as when it clears.
    FakeBlock(false);
    ShowPart(UIManager::instance->_Tutorial_Blur, false);
}

// The common end of both ways to show a step. The target, the dragged object, the button and the
// speech must be set before the delay is over, because what is missing by then is simply left out.
void TutorialEditor::PointAndTell() {
    if (SaveButton) PlayEffectButton();
    if (SaveDrag) PlayEffectDrag();
    if (Button_Control) Button_Control->SetInteractable(true);
    MiniChat();
}

void TutorialEditor::DelayUseFade(float iDelay, Touches then) {
    bUseFade = then;
    CancelDelayed("NotUseFade");
    CancelDelayed("DelayStart"); // of the step before, if the player was quicker than its delay
    // FadeColor remembers the last FadeInOut. If the screen was clear and DelayStart was still
    // pending, the alpha is still MinAlpha although TutorialBack is already enabled, which is why
    // the other branch has to disable it.
    const bool isDimmed = FadeColor.A > MinAlpha;
    if (isDimmed)
        TutorialBGOff(); // which also frees touches until then; without it they stay as they are
    else
        TutorialBack->SetEnabled(false);
    After("NotUseFade", iDelay, [this] { NotUseFade(); });
}
// Reads bUseFade only when the delay is over, so the latest DelayUseFade decides what happens to
// the touches.
void TutorialEditor::NotUseFade() {
    ShowPart(Block, bUseFade == Blocked);
    if (bUseFade == Free) return;
    // Behind its siblings, unlike in FakeBlock(true), so that it doesn't cover the other children
    // of its parent.
    Block->SetAsFirstSibling();
    PointAndTell();
}

void TutorialEditor::FakeBlock(bool bActive) {
    Block->SetActive(bActive);
    if (bActive)
        Block->SetAsLastSibling();
    else
        Block->SetAsFirstSibling();
}

void TutorialEditor::BlockCancel() {
    // Cuts the wait of a dimmed step short. With a Delay of 2 and a call after 0.5 seconds, the
    // screen dims and the marks appear at once instead of 1.5 seconds later. A step without
    // UseFade waits for "NotUseFade" and isn't affected.
    if (!IsShown(Block) || !IsDelayed("DelayStart")) return;
    CancelDelayed("DelayStart");
    ShowPart(Block, false);
    DelayStart();
}

// Called a moment after a step has begun: by then, the windows that open with it have come to the front.
void TutorialEditor::FakeSilbingIndex() {
    // The order matters, as the last one moved ends up in front: first the talk window, then this
    // window, then the speech bubble.
    if (const auto& talk = UIManager::instance->NpcTalkUIContainer_) talk->Object().SetAsLastSibling();
    SilbingSetting();
}
void TutorialEditor::SilbingSetting() {
    Object().SetAsLastSibling();
    if (const auto bubble = UIManager::instance->Find<UICon>(enum_UICon::UICon_Confirm_MiniChat))
        bubble->Object().SetAsLastSibling();
}

// --- The frame and the arrow. While a step is shown they are children of what they point at, else of this window.

// Copies the mark if it doesn't exist. It may have been destroyed together with what it pointed at.
const Ref<SceneObject>& TutorialEditor::Made(Ref<SceneObject>& copy, const Ref<SceneObject>& original) {
    if (!copy) copy = SceneObject::Copy(original, &Object());
    return copy;
}

void TutorialEditor::GetButton(const Ref<Button>& button) {
    // Kept for PointAndTell, which makes the button pressable once the step is shown.
    Button_Control = button;
    if (GameMain::Instance) Game().SoundEffect("Sound_UI_Point");
}

void TutorialEditor::FrameInside(const Vector2& min, const Vector2& max) {
    // Sets the frame's offsets while it may still lie in this window. PlayEffectButton attaches it
    // with Keep::Local, so they then apply to the target.
    RectTransform& frame = *Made(EffectButton, _ButtonEffect_Obj)->Rectangle();
    frame.SetOffsetMax(max);
    frame.SetOffsetMin(min);
}
void TutorialEditor::AddEffectButton(const Ref<SceneObject>& sceneObject, bool baseScreenUICheck, bool menuUICheck) {
    After("FakeSilbingIndex", 0.1f);
    SaveButton = sceneObject;
    // The menu's fit wins if both flags are set. The Temp maxima are stored with the opposite
    // sign: a TempMax of (10, 10) puts the upper right corner at (-10, -10). OrignMax is used as
    // it is.
    if (menuUICheck)
        FrameInside(TempMin_Menu, TempMax_Menu * -1);
    else if (baseScreenUICheck)
        FrameInside(TempMin, TempMax * -1);
    else
        FrameInside(OrignMin, OrignMax);
}

Ref<SceneObject> TutorialEditor::PointsAt() const {
    // The frame is a child of its target while shown, so this is null before the delay is over and
    // also while the target or a parent of it is hidden.
    return EffectButton && EffectButton->ActiveInHierarchy() ? SaveButton : nullptr;
}
void TutorialEditor::PlayEffectButton() {
    const Ref<SceneObject>& frame = Made(EffectButton, _ButtonEffect_Obj);
    frame->SetParent(SaveButton, Keep::Local);
    frame->SetAsLastSibling();
    frame->SetActive(false);
    frame->SetActive(true); // its animation begins anew
    SetDir();
    SetEffShape();
}

const TutorialInfo* TutorialEditor::ShownStep() const {
    // Finds the step through the main quest and the saved progress, not through the control that
    // is running. Null if there is no such quest, no steps for it or an index outside them; the
    // arrow and the frame's shape are then left unchanged.
    if (!Game().mainQuest) return nullptr;
    const Tutorial_Control* control = StepsOf(Game().mainQuest->iQuestIndex);
    const int order = Game().tutorialData->iTutorialSubIndex;
    return control && control->tutorialInfo.Has(order) ? control->tutorialInfo[order].Get() : nullptr;
}
void TutorialEditor::SetEffShape() {
    const TutorialInfo* step = ShownStep();
    if (!step) return;
    ShowPart(EffectButton->FindChild("Image_Selected_Circle"), !step->isSquare);
    ShowPart(EffectButton->FindChild("Image_Selected_Square"), step->isSquare);
}
void TutorialEditor::SetDir() {
    if (const TutorialInfo* step = ShownStep()) FindDir(step->arrowDirType);
}

void TutorialEditor::FindDir(ArrowDirType iDir) {
    constexpr float Narrow = 70; // wide targets need the arrow further out
    const RectTransform* target = SaveButton->Rectangle();
    // With a target 170 wide this is 100: direction 2 shifts the arrow by 100 and turns it by -90
    // degrees, direction 6 shifts it by -100 and turns it by -270. Directions 0 and 4 don't shift
    // it. Below a width of 70 the value is negative and the shift goes the other way.
    const float wide = target ? target->Width() - Narrow : 0;
    static constexpr std::array<float, 8> Sides{0, 1, 1, 1, 0, -1, -1, -1}; // right or left, clockwise from above
    const bool isKnown = ToInt(iDir) >= 0 && ToInt(iDir) < static_cast<int>(Sides.size());
    // An unknown direction counts as 0, which also keeps the index into Sides within its range.
    const int turn = isKnown ? ToInt(iDir) : 0; // in eighths of a full turn
    const float side = Sides[static_cast<size_t>(turn)];
    const Ref<SceneObject>& arrow = Made(ArrowButton, _ArrowEffect_Obj);
    arrow->SetParent(SaveButton, Keep::Local);
    arrow->Rectangle()->SetOffsetMax({side * wide, 0});
    arrow->SetLocalRotation(Quaternion::Euler(0, 0, static_cast<float>(turn) * -45));
    // Starts the half second anew if the target or the direction is set again meanwhile.
    CancelDelayed("ArrowActiveDelay");
    After("ArrowActiveDelay", 0.5f);
}
void TutorialEditor::ArrowActiveDelay() {
    ShowPart(ArrowButton, true);
}

void TutorialEditor::RemoveEffectButton() {
    // Otherwise the arrow would appear up to half a second after its target was dropped.
    CancelDelayed("ArrowActiveDelay");
    SaveButton = nullptr;
    for (Ref<SceneObject>* mark : {&EffectButton, &ArrowButton}) {
        // A mark destroyed with its target is skipped here and copied again by Made when next
        // needed. The others return to this window, so that they outlive the target.
        if (!*mark) continue;
        (*mark)->SetActive(false);
        (*mark)->SetParent(&Object(), Keep::Local);
    }
}

void TutorialEditor::HoldMarks(bool on) {
    CancelDelayed("ArrowActiveDelay");
    // SaveButton is kept while the marks are hidden, so they can return to the same target. The
    // arrow follows the frame half a second later, through FindDir.
    if (on) {
        ShowPart(EffectButton, false);
        ShowPart(ArrowButton, false);
    } else if (SaveButton && CheckMove())
        PlayEffectButton();
}

// --- What is to be dragged

void TutorialEditor::MarkDrag(const Ref<SceneObject>& dragged) {
    AddEffectDrag(dragged);
    AddDragEffect(dragged);
}
void TutorialEditor::EndDrag() {
    RemoveDragEffect();
    RemoveEffectDrag();
}

// The hand.
void TutorialEditor::AddEffectDrag(const Ref<SceneObject>& sceneObject) {
    After("FakeSilbingIndex", 0.1f);
    // The hand has its own delay of half a second and doesn't wait for the step's Delay, as the
    // glow does.
    Made(DragHint, _DragEffect_Obj)->SetParent(sceneObject, Keep::Local);
    CancelDelayed("DragActiveDelay");
    After("DragActiveDelay", 0.5f);
}
void TutorialEditor::DragActiveDelay() {
    ShowPart(DragHint, true);
}
void TutorialEditor::RemoveEffectDrag() {
    CancelDelayed("DragActiveDelay");
    if (!DragHint) return;
    DragHint->SetActive(false);
    DragHint->SetParent(&Object(), Keep::Local);
}

// The glow.
void TutorialEditor::AddDragEffect(const Ref<SceneObject>& sceneObject) {
    // Only remembered here; PointAndTell has PlayEffectDrag show the glow when the step's delay is
    // over.
    SaveDrag = sceneObject;
}
void TutorialEditor::PlayEffectDrag() {
    if (!DragEffect) return;
    DragEffect->SetParent(SaveDrag, Keep::Local);
    DragEffect->SetActive(true);
}
void TutorialEditor::RemoveDragEffect() {
    SaveDrag = nullptr;
    if (!DragEffect) return;
    DragEffect->SetParent(&Object(), Keep::Local);
    DragEffect->SetActive(false);
}

// --- Marks in the field

void TutorialEditor::AddMoveEffect(const Vector2& place) {
    constexpr float Often = 0.03f;
    // A place on the ground: its Y is the Z of the world.
    goal = place;
    ShowPart(MoveEffect, true);
    CancelDelayed("ShowWay");
    Repeat("ShowWay", 0, Often, [this] { ShowWay(); });
}
// The mark stands over the place, or at the edge of the screen on the way there.
void TutorialEditor::ShowWay() {
    constexpr float Near = 3, Margin = 90;
    const Ref<PC> own = OwnCharacter();
    const Ref<Camera> camera = Camera::Main();
    // Without a character or a camera this pass is skipped, and the next one tries again.
    if (!own || !camera) return;
    const Vector3 here = own->Object().Position();
    // The goal has no height of its own, so the character's is used.
    const Vector3 point = camera->WorldToScreen({goal.X, here.Y, goal.Y});
    const Vector2 screen = Input::ScreenSize();
    // On a screen of 1280 by 720, a point at (1500, 300) is drawn at (1190, 300).
    MoveEffect->SetPosition(
        {std::clamp(point.X, Margin, screen.X - Margin), std::clamp(point.Y, Margin, screen.Y - Margin), 0});
    // Reached within a square, not a circle: being 2.5 away in X and 3 in Z is enough.
    if (std::max(std::abs(here.X - goal.X), std::abs(here.Z - goal.Y)) <= Near) EndPresentStep(Done);
}
void TutorialEditor::RemoveMoveEffect() {
    CancelDelayed("ShowWay");
    ShowPart(MoveEffect, false);
}

void TutorialEditor::AddEffect() {
    const auto* quest = TextDataHolder::GetTextData_QuestInfo().Find(Game().mainQuest->iQuestIndex);
    // Needs a main quest. One with a warp index of 0 has no place to point to and gets no mark.
    if (!quest || quest->iQuest_WarpIndex == 0) return;
    NPCEffcet->SetActive(true);
    UIManager::instance->SetDirectionArrow_Object(quest->iQuest_WarpIndex, NPCEffcet);
    constexpr float UnitsOfWorld = 0.0125f;
    NPCEffcet->SetLocalScale(Vector3::One * UnitsOfWorld);
    constexpr float Often = 0.03f;
    CancelDelayed("MarkSought");
    Repeat("MarkSought", 0, Often, [this] { MarkSought(); });
}
// The nearest monster or NPC in view that the quest is about. Null: none.
static Ref<NPC> NearestSought() {
    const Ref<PC> own = OwnCharacter();
    Ref<NPC> nearest;
    float least = std::numeric_limits<float>::max();
    if (!own) return nearest;
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic) {
        const Ref<NPC> npc = object.As<NPC>();
        if (!npc || npc->deadOrAlive == DeadOrAlive::DEAD || !npc->IsSoughtForQuest()) continue;
        const float distance = (npc->Object().Position() - own->Object().Position()).Length();
        // At equal distance the one met first stays.
        if (distance >= least) continue;
        least = distance;
        nearest = npc;
    }
    return nearest;
}
// Moves the mark along with the monster that the quest asks for, or to the next one once that is dead.
void TutorialEditor::MarkSought() {
    // Chosen anew in each pass, so the mark also jumps to another one that has become nearer while
    // the first still lives. If none is found it stays where it was.
    const Ref<NPC> sought = IsShown(NPCEffcet) ? NearestSought() : nullptr;
    if (sought) NPCEffcet->SetPosition(sought->Object().Position());
}
void TutorialEditor::RemoveEffect() {
    CancelDelayed("MarkSought");
    // Taken back into this window, so that it doesn't depend on what it was attached to.
    NPCEffcet->SetParent(&Object());
    NPCEffcet->SetActive(false);
}
void TutorialEditor::AllOff() {
    // Takes down the marks only; the dimmed screen, Block and the speech are left alone.
    RemoveEffect();
    RemoveEffectButton();
    RemoveMoveEffect();
    EndDrag();
}

// --- What is said

void TutorialEditor::NPCTalkeSetting(const TutorialInfo& step, int findIndex) {
    const std::string strJobTalk = step.JobTypeTalk();
    std::string npcTalk = strJobTalk;
    // The translated placeholder is replaced by the item's name; if the table has no such item,
    // the talk keeps it. The result is only stored, and MiniChat shows it when the step's delay is
    // over.
    if (const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(findIndex))
        npcTalk = ReplaceAll(strJobTalk, GameMain::GetAutoTranslate("TutorialEditor.NPCTalkeSetting.899.29"),
                             item->NameInText());
    speech = {.Name = step.talkNpcName,
              .Talk = npcTalk,
              .AudioClip = step.TalkAudioClip,
              .Side = step.talkPosType,
              .LifeTime = step.LifeTime,
              .Delay = step.TalkDelay};
}
void TutorialEditor::NPCTalkClaer() {
    // Keeps MiniChat from repeating these words in a later step. A bubble that is already open
    // stays.
    speech = {};
}
void TutorialEditor::MiniChat() {
    if (!speech.Name.empty() && !speech.Talk.empty()) UIManager::instance->Confirm_MiniChat(speech);
}
void TutorialEditor::NPCTalkDie() {
    if (const auto bubble = UIManager::instance->Find<UICon>(enum_UICon::UICon_Confirm_MiniChat)) bubble->Close();
}
void TutorialEditor::NPCTalkOff(const TutorialInfo& ended) {
    if (!ended.TalkAlive) NPCTalkDie();
}

// --- Quick slots

void TutorialEditor::QuickSlotPosChange(const SceneObject& stays) {
    constexpr float OutOfSight = 5000;
    // Puts back what an earlier call moved. Otherwise the shifted positions would be saved as the
    // original ones.
    QuickSlotPosReturn();
    const SceneObject& bar = *stays.Parent();
    for (int i = 0; i < bar.ChildCount(); ++i) {
        const Ref<RectTransform> place = bar.Child(i).Get() != &stays ? bar.Child(i)->Rectangle() : nullptr;
        if (!place) continue;
        const Vector3 kept = place->AnchoredPosition3D();
        pages.Add({place, kept});
        // A page at X 120 goes to -4880. It stays active and is only out of view; its Z is
        // restored from Kept later.
        place->SetAnchoredPosition3D({kept.X - OutOfSight, kept.Y, 0});
    }
}
void TutorialEditor::QuickSlotPosReturn() {
    for (const Page& page : pages)
        if (page.Place) page.Place->SetAnchoredPosition3D(page.Kept);
    pages.Clear();
}
