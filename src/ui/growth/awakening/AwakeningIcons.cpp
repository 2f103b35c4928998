/*
 * Draws awakenings as icons, either for a cluster of nodes or for a single one. For a cluster,
 * Set_As_NodeGroup stores the page and group and sets the look; SetState then works out the state
 * from the table, and SetState2 shows it. FadeIn_Flower has to come after that, as it takes its
 * target from the stored state. Off hides an icon and forgets its index; whoever uses it again has
 * to show the object.
 */
#include "ui/growth/awakening/AwakeningIcons.h"

#include "art/AwakeningLooks.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "engine/world/Animation.h"
#include "protocol/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_Awakening.h"
#include "ui/framework/UIManager.h"

COMPONENT(Awakening_NodeGroup_Icon, Component,
          FIELDS(_Text_Name, SR_Image_Node, _Image_Flower, _GObj_EffectCon_EachJob, _GObj_Awakening_OpenEffect),
          ACTIONS())
COMPONENT(AwakeningIcon, Component,
          FIELDS(_SR_BaseObj, _Obj_Opened, _List_Obj_Job_Effect, _List_Obj_Job_Effect_WheponeClear), ACTIONS())

namespace {
bool HasOpened(e_OpenState state) {
    return state == e_OpenState::OpenAnim || state == e_OpenState::Opend;
}
Color FlowerColour(e_OpenState state) {
    constexpr Color Closed{0.5f, 0.46f, 0.48f, 0.6f};
    return HasOpened(state) ? Color::White : Closed;
}
std::shared_ptr<Sprite> FlowerOf(int highGroup) {
    const AwakeningLook* look = LookOfAwakening(highGroup);
    return UIManager::instance->GetSprite(look ? look->Flower : "GyeongMaek_Complete_Black", AtlasType::PictureUIAtlas);
}
void Show(const List<Ref<SceneObject>>& objects, bool on) {
    for (const Ref<SceneObject>& object : objects) ShowPart(object, on);
}
// A place outside the list, such as -1, hides all of them.
void ShowOnly(const List<Ref<SceneObject>>& objects, int place) {
    for (int i = 0; i < objects.Count(); ++i) ShowPart(objects[i], i == place);
}
} // namespace

// --- A cluster

Awakening_NodeGroup_Icon::Awakening_NodeGroup_Icon() : Component(Steps::None), _e_OpenState(e_OpenState::Ready) {}

void Awakening_NodeGroup_Icon::Set_As_NodeGroup(int i32PageIndex, int i32NodeGroup) {
    _AwakePageIndex = i32PageIndex;
    _Awake_GroupNodeIndex = i32NodeGroup;
    const auto page = TextDataHolder::GetTextData_Awakening().m_PageGroup_GroupData.Get(i32PageIndex);
    // An unknown page leaves the former look, though the new indices are already stored.
    if (!page) return;
    _i32HIghtGroup = page->_i32HighGroup;
    const List<int>* nodes = page->_Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup.Find(i32NodeGroup);
    // The cluster takes its name from the first of its nodes; if that isn't found, the old text
    // stays.
    if (const auto* first =
            nodes ? TextDataHolder::GetTextData_Awakening().m_dicTextData_Awakening.Get(nodes->First()) : nullptr)
        _Text_Name->SetText(first->_StepName);
    // Groups count from 1 and the list from 0, so group 3 shows place 2.
    ShowOnly(_GObj_EffectCon_EachJob, _i32HIghtGroup - 1);
    SR_Image_Node->SetSprite(FlowerOf(_i32HIghtGroup));
}

void Awakening_NodeGroup_Icon::SetState() {
    const TextData_Awakening& table = TextDataHolder::GetTextData_Awakening();
    if (table.IsNodeGroupWhole(_AwakePageIndex, _Awake_GroupNodeIndex)) return SetState2(e_OpenState::Opend);
    const auto* next = table.GetNeedOpen_AwakenIndex_OnPage(_AwakePageIndex).Next;
    // Selected marks the cluster that holds the page's next node; without such a node it is Ready.
    SetState2(next && next->_i32StapGroup == _Awake_GroupNodeIndex ? e_OpenState::Selected : e_OpenState::Ready);
}

// OpenAnim never comes from SetState: a caller passes it here to play the opening, and apart from
// that it looks like Opend.
void Awakening_NodeGroup_Icon::SetState2(e_OpenState state) {
    const bool isOpen = HasOpened(state);
    ShowOnly(_GObj_Awakening_OpenEffect, isOpen ? _i32HIghtGroup - 1 : -1);
    ShowPart(SR_Image_Node, isOpen);
    ShowPart(_Image_Flower, true);
    _Image_Flower->SetColor(FlowerColour(state));
    if (state == e_OpenState::OpenAnim)
        if (const auto opening = _Image_Flower->GetComponent<Animation>()) opening->Play();
    _e_OpenState = state;
}

static constexpr float AppearTime = 0.3f;

void Awakening_NodeGroup_Icon::FadeOut() {
    // The copy keeps the old look and fades away, so this icon can take new content at once; the
    // copy is destroyed when its fade ends.
    const Ref<SceneObject> left = SceneObject::Copy(&Object(), Object().Parent());
    left->SetSiblingIndex(0);
    Tween::Fade(left->GetComponent<CanvasGroup>(), 0, AppearTime).OnEnd([left] { SceneObject::Destroy(left); });
}
void Awakening_NodeGroup_Icon::FadeIn() {
    const Ref<CanvasGroup> whole = GetComponent<CanvasGroup>();
    Tween::KillOf(whole);
    whole->SetAlpha(0);
    Tween::Fade(whole, 1, AppearTime);
}
void Awakening_NodeGroup_Icon::FadeIn_Flower() {
    Tween::KillOf(_Image_Flower);
    const Color shown = FlowerColour(_e_OpenState);
    _Image_Flower->SetColor({shown.R, shown.G, shown.B, 0});
    // Called together with FadeIn, it waits out that fade's 0.3 seconds; the flower then rises to
    // alpha 1 if open and to 0.6 if not.
    Tween::Fade(_Image_Flower, shown.A, AppearTime).After(AppearTime);
}

void Awakening_NodeGroup_Icon::Off() {
    Object().SetActive(false);
    _Awake_GroupNodeIndex = _AwakePageIndex = -1;
}

// --- A node

void AwakeningIcon::Set_As_AwakeIndex(int i32AwakeIndex) {
    _AwakeIndex_Settinged = i32AwakeIndex;
    const auto* node = TextDataHolder::GetTextData_Awakening().m_dicTextData_Awakening.Get(i32AwakeIndex);
    if (node) {
        ShowOnly(_List_Obj_Job_Effect, node->_i32HighGroup - 1);
        _SR_BaseObj->SetSprite(FlowerOf(node->_i32HighGroup));
    }
    // An unknown index counts as closed and keeps the former sprite.
    Active_Opened(node && AwakeningData::IsOpen(Game().Dic_AwakeningData.Get(i32AwakeIndex)));
}
void AwakeningIcon::Active_Opened(bool bOpen) {
    Show(_Obj_Opened, bOpen);
}
void AwakeningIcon::Active_WhenponeClear() {
    // Hidden first so that effects still shown from an earlier call begin anew.
    Show(_List_Obj_Job_Effect_WheponeClear, false);
    Show(_List_Obj_Job_Effect_WheponeClear, true);
}
void AwakeningIcon::Off() {
    Object().SetActive(false);
    _AwakeIndex_Settinged = -1;
    Show(_List_Obj_Job_Effect_WheponeClear, false);
}
