/*
 * Fills the two pictures of an awakening page, the tree with its cluster icons and the weapon with
 * its node icons, from layout texts and the awakening table. SetNode_For_Page stores the page that
 * Select_NodeGroup later reads, so a cluster can be selected only after its page is set. Icons
 * come from fixed lists: those with nothing to show are switched off, and the lookups and effects
 * pass over hidden ones and match the rest by the number they hold. The state follows these calls
 * from Close through NotSelect_NodeGroup to Ready.
 */
#include "ui/growth/awakening/Control_Awakening_Awake_IconCtrl.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_Awakening.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/awakening/AwakeningIcons.h"
#include "ui/growth/awakening/Control_Awakening_Awake.h"

COMPONENT(Control_Awakening_Awake_IconData, Component,
          FIELDS(Page, Str_ImageName, tr_Image, MainIcon, Flowers, FlowerIcon), ACTIONS())
COMPONENT(Control_Awakening_Awake_IconCtrl, Component,
          FIELDS(list_GyeongMaekIcons, List_GyeongMaekSubIcons, Image_Gyeongmaek, Image_Gyeongmaek_Whepone,
                 _rect_BasicRect, _MaskRectTr, _GObj_WhenponeSucessEffect, _GObj_WhenponeFailEffect,
                 _GObj_WhenponeClearEffect, _GObj_TreeComplete_Shot, _GObj_TreeComplete_Loop),
          ACTIONS())

namespace {
std::shared_ptr<Sprite> Art(const std::string& name) {
    return UIManager::instance->GetSprite(name, AtlasType::PictureUIAtlas);
}
template <typename Icon>
void PosSetting(const List<Ref<Icon>>& icons, const std::string& places) {
    for (int i = 0; i < icons.Count(); ++i)
        Control_Awakening_Awake_IconData::CopyRect(*icons[i]->Object().Rectangle(), places, i);
}
} // namespace

// Each place takes four numbers in a row, so place 2 reads numbers 8 to 11 and needs a text with
// at least 12. If the text is shorter, the rectangle keeps its position and size.
void Control_Awakening_Awake_IconData::CopyRect(RectTransform& target, const std::string& places, int place) {
    constexpr int Numbers = 4;
    // Empty parts are dropped, so that two blanks in a row don't shift the numbers behind them.
    const List<std::string> numbers = Split(places, " ", EmptyParts::Drop);
    const auto number = [&](int which) { return ParseNumberOr(numbers[place * Numbers + which], 0.f); };
    // Testing the last number of the place covers the three before it. It must come before the
    // first call of number, which indexes the list.
    if (!numbers.Has(place * Numbers + Numbers - 1)) return;
    target.SetAnchoredPosition({number(0), number(1)});
    target.SetMeasuredSize({number(2), number(3)});
}

Control_Awakening_Awake_IconCtrl::Control_Awakening_Awake_IconCtrl()
    : Component(Steps::None), _e_State(e_State::Close) {}

// --- A page

void Control_Awakening_Awake_IconCtrl::UI_Reset() {
    // The pictures become transparent but stay switched on. ImageSetting makes the tree visible
    // again, while the weapon waits for Change_WheponeColor.
    for (const Ref<Image>& picture : {Image_Gyeongmaek, Image_Gyeongmaek_Whepone}) picture->SetColor({0, 0, 0, 0});
    for (const auto& icon : list_GyeongMaekIcons) icon->Off();
    for (const auto& icon : List_GyeongMaekSubIcons) icon->Off();
    _e_State = e_State::Close;
}

void Control_Awakening_Awake_IconCtrl::ImageSetting(const Control_Awakening_Awake_IconData& tree,
                                                    const Control_Awakening_Awake_IconData& weapon) {
    // The weapon gets its picture and place here but no colour, since that depends on the cluster
    // selected later.
    Image_Gyeongmaek_Whepone->SetSprite(Art(weapon.Str_ImageName));
    Image_Gyeongmaek->SetSprite(Art(tree.Str_ImageName));
    Image_Gyeongmaek->SetColor(Color::White);
    using Look = Control_Awakening_Awake_IconData;
    Look::CopyRect(*Image_Gyeongmaek_Whepone->Object().Rectangle(), weapon.tr_Image, 0);
    Look::CopyRect(*Image_Gyeongmaek->Object().Rectangle(), tree.tr_Image, 0);
    PosSetting(list_GyeongMaekIcons, tree.MainIcon);
    PosSetting(List_GyeongMaekSubIcons, weapon.MainIcon);
    const List<std::string> flowers = Split(tree.Flowers, " ", EmptyParts::Drop);
    // The shorter list sets the limit: with 5 flowers and 8 icons, icons 0 to 4 get a flower and
    // the others keep what they had.
    for (int i = 0; i < std::min(flowers.Count(), list_GyeongMaekIcons.Count()); ++i) {
        const Ref<Image>& flower = list_GyeongMaekIcons[i]->_Image_Flower;
        flower->SetSprite(Art(flowers[i]));
        Look::CopyRect(*flower->Object().Rectangle(), tree.FlowerIcon, i);
    }
}
void Control_Awakening_Awake_IconCtrl::MaskSetting() {
    // This copies the area as it stands now, so it has to run again after the area moves or
    // changes its size.
    _MaskRectTr->Object().SetPosition(_rect_BasicRect->Object().Position());
    _MaskRectTr->SetMeasuredSize(_rect_BasicRect->MeasuredSize());
}

void Control_Awakening_Awake_IconCtrl::SetNode_For_Page(int i32PageNum) {
    const auto page = TextDataHolder::GetTextData_Awakening().m_PageGroup_GroupData.Get(i32PageNum);
    // An unknown page empties everything and leaves _i32Page as it was.
    if (!page) return UI_Reset();
    // Icons are filled by the order of the keys, not by the cluster number: with clusters 3 and 4,
    // icon 0 gets 3 and icon 1 gets 4. Clusters beyond the last icon aren't shown.
    const auto clusters = page->_Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup.Keys();
    for (int i = 0; i < list_GyeongMaekIcons.Count(); ++i) {
        Awakening_NodeGroup_Icon& icon = *list_GyeongMaekIcons[i];
        if (!clusters.Has(i)) {
            icon.Off();
            continue;
        }
        icon.Object().SetActive(true);
        icon.Set_As_NodeGroup(i32PageNum, clusters[i]);
        icon.SetState();
    }
    _i32Page = i32PageNum;
    // The node icons may still show a cluster of the page before, so they are cleared and the
    // state goes back to no selection.
    ReSet_NodeGroup();
}

void Control_Awakening_Awake_IconCtrl::ReSet_NodeGroup() {
    for (const auto& icon : List_GyeongMaekSubIcons)
        if (IsShown(icon)) icon->Off();
    _e_State = e_State::NotSelect_NodeGroup;
}

void Control_Awakening_Awake_IconCtrl::FadeOut() {
    for (const auto& icon : list_GyeongMaekIcons)
        if (IsShown(icon)) icon->FadeOut();
}
void Control_Awakening_Awake_IconCtrl::FadeIn() {
    for (const auto& icon : list_GyeongMaekIcons) {
        if (!IsShown(icon)) continue;
        icon->FadeIn();
        icon->FadeIn_Flower();
    }
}

void Control_Awakening_Awake_IconCtrl::Select_NodeGroup(int i32NodeGroup) {
    const auto page = TextDataHolder::GetTextData_Awakening().m_PageGroup_GroupData.Get(_i32Page);
    const List<int>* nodes =
        page ? page->_Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup.Find(i32NodeGroup) : nullptr;
    // An unknown page or cluster changes nothing: the icons, the weapon's colour and the state
    // remain.
    if (!nodes) return;
    for (int i = 0; i < List_GyeongMaekSubIcons.Count(); ++i) {
        AwakeningIcon& icon = *List_GyeongMaekSubIcons[i];
        if (!nodes->Has(i)) {
            if (icon.Object().ActiveSelf()) icon.Off();
            continue;
        }
        icon.Object().SetActive(true);
        icon.Set_As_AwakeIndex((*nodes)[i]);
    }
    const bool isWhole = TextDataHolder::GetTextData_Awakening().IsNodeGroupWhole(_i32Page, i32NodeGroup);
    // Besides telling a whole cluster from an unfinished one, this makes the weapon visible after
    // UI_Reset has made it transparent.
    Change_WheponeColor(isWhole ? Color::White : Asleep);
    _e_State = e_State::Ready;
}

void Control_Awakening_Awake_IconCtrl::Change_WheponeColor(const Color& color) {
    Image_Gyeongmaek_Whepone->SetColor(color);
}

// A hidden icon is passed over whatever number it holds, so the result is an icon on the screen or
// null.
Ref<SceneObject> Control_Awakening_Awake_IconCtrl::ClusterIcon(int cluster) const {
    for (const auto& icon : list_GyeongMaekIcons)
        if (IsShown(icon) && icon->_Awake_GroupNodeIndex == cluster) return &icon->Object();
    return nullptr;
}
Ref<SceneObject> Control_Awakening_Awake_IconCtrl::NodeIcon(int node) const {
    for (const auto& icon : List_GyeongMaekSubIcons)
        if (IsShown(icon) && icon->_AwakeIndex_Settinged == node) return &icon->Object();
    return nullptr;
}

// --- How a try went

void Control_Awakening_Awake_IconCtrl::ActiveEffect_Node_New(int i32AwkeIndex, bool isOpen) {
    for (const auto& icon : List_GyeongMaekSubIcons) {
        if (!IsShown(icon) || icon->_AwakeIndex_Settinged != i32AwkeIndex) continue;
        // Active_Opened gets the result in both cases, but the clear effect plays only when the
        // node has opened.
        if (isOpen) icon->Active_WhenponeClear();
        icon->Active_Opened(isOpen);
    }
}

void Control_Awakening_Awake_IconCtrl::ActiveEffect_Node_All() {
    for (const auto& icon : List_GyeongMaekSubIcons)
        if (IsShown(icon)) icon->Active_WhenponeClear();
}

void Control_Awakening_Awake_IconCtrl::ActiveEffect_NodeGroup2(int i32NodeGroupIndex) {
    for (const auto& icon : list_GyeongMaekIcons)
        if (IsShown(icon) && icon->_Awake_GroupNodeIndex == i32NodeGroupIndex) return icon->OpenFlower();
}

// Shows the effect of this awakening, from its beginning.
void Control_Awakening_Awake_IconCtrl::ShowForPage(const List<Ref<SceneObject>>& effects, bool on) {
    // Every effect goes off first, the wanted one too. That restarts it if it was still on, and
    // removes one left from another awakening.
    for (const Ref<SceneObject>& effect : effects) effect->SetActive(false);
    if (!on) return;
    const int awakening = _control_Awakening_Awake->JobArr();
    // An awakening without an entry in this list simply shows no effect.
    if (effects.Has(awakening)) effects[awakening]->SetActive(true);
}

// With false, ShowForPage returns before it uses _control_Awakening_Awake, so this works even
// while that reference is null.
void Control_Awakening_Awake_IconCtrl::AllEffectClose() {
    ActiveWhePoneFailEffect(false);
    ActiveWheponeSucessEffect(false);
    ActiveTreeCompleteShotEffect(false);
    ActiveTreeCompleteLoopEffect(false);
}
