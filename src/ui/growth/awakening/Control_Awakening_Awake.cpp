/*
 * Shows one page of nodes and leads a try through its stages. OpenTab draws the page and marks the
 * next node; Click_TryAwake checks the conditions and asks the server. OnAwakeResult only stores
 * the answer in Result_Ready, and Click_ButtonNextProgress hands it to the routine ShowResult,
 * which plays the effects and has AwakeResultUIUpdate draw the page anew. Result_Ready and
 * Result_Process together lock out further tries meanwhile. The marks depend on _i32PageNum, since
 * JobArr picks their version from it.
 */
#include "ui/growth/awakening/Control_Awakening_Awake.h"

#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Settings.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/growth/TextData_Awakening.h"
#include "ui/growth/awakening/Control_Awakening_Awake_IconCtrl.h"
#include "ui/growth/awakening/Control_Awakening_StatList_Of_Page.h"

COMPONENT(Control_Awakening_Awake, Component,
          FIELDS(_control_Awakening_Awake_IconCtrl, _control_Awakening_Awake_IconDatas,
                 _control_Awakening_Awake_IconDatas_Sub, _GObj_Block, _Text_Block, _Control_Awakening_StatList_Of_Page,
                 _Rect_EffectCon_Tree, _Rect_EffectCon_Whepone, _Rect_EffectCon_Tree_Next, _Rect_EffectCon_Tree_Sucess,
                 _Rect_EffectCon_Whepone_Next, _Rect_EffectCon_Whepone_Ready, _Rect_EffectCon_Whepone_Success1,
                 _Rect_EffectCon_Whepone_Success2, _Rect_EffectCon_Whepone_Fail, ButtonNextProgress,
                 _obj_Setting_Check),
          ACTIONS(Click_TryAwake, Click_ButtonNextProgress, ClickAwakeSettingCheck))

namespace {
using enum e_Check_CanAwake_Page_Result;

const _TextData_Awakening* NodeOf(int index) {
    return TextDataHolder::GetTextData_Awakening().m_dicTextData_Awakening.Get(index);
}
// Null if no look in the list is meant for this page; the first match wins.
Ref<Control_Awakening_Awake_IconData> LookOf(const List<Ref<Control_Awakening_Awake_IconData>>& looks, int page) {
    for (const auto& look : looks)
        if (look->Page == page) return look;
    return nullptr;
}
} // namespace

void Control_Awakening_Awake::Created() {
    _control_Awakening_Awake_IconCtrl->_control_Awakening_Awake = this;
    _control_Awakening_Awake_IconCtrl->AllEffectClose();
}

// If the player leaves before a result was shown, a message tells him of a success; a failure has been told already.
// The state of the check box is sent to the server.
void Control_Awakening_Awake::Disabled() {
    // Emptied before the early return, so that an old result can't keep bCheckIsAnim true when the
    // window is opened again.
    const auto ready = std::exchange(Result_Ready, {});
    if (!GameMain::Instance || !Game().networkMain) return;
    // A result whose showing has begun is no longer in Result_Ready, so it isn't told a second
    // time here.
    if (ready && ready->IsOpen) ToastWords("UI.Awake.Opened", true);
    Game().networkMain->SaveSetting();
}

void Control_Awakening_Awake::Sound_On_EachNodeOpenTry(e_SoundType type) {
    using Of = e_SoundType;
    static const std::map<Of, const char*> clips{
        {Of::Sound_On_EachNodeOpenTry, "Awake_BeeGyeong_Touch"},
        {Of::Sound_On_EachNodeOpen_Success, "Awake_Success_1"},
        {Of::Sound_On_EachNodeOpen_Fail, "_fail15"},
        {Of::Sound_On_Whepone_End, "Awake_Success_2"},
        {Of::Sound_On_NodeGroup_Open, "Awake_Flower_Open"},
        {Of::Sound_On_NodeGroup_Job, "Awake_Success_3"},
        {Of::Sound_On_Avatar_Hide, "Equip_04"},
        {Of::Sound_On_Avatar_NotHide, "Equip_04"},
        {Of::Sound_On_ClickPercentage, "Equip_04"},
    };
    // The only one without a clip is too little money, since the error message has a sound of its own.
    if (const auto clip = clips.find(type); clip != clips.end()) Game().SoundEffect(clip->second);
}

// --- The page

int Control_Awakening_Awake::JobArr() const {
    // Turns the number from 1 into an index from 0: group 2 gives 1. An unknown page, such as 0
    // before the first OpenTab, gives 0, and so does a group below 1, which is logged as well. The
    // result is therefore never negative, but it can lie beyond a list of effects, which
    // EffectObj_On_Off checks.
    const auto page = TextDataHolder::GetTextData_Awakening().m_PageGroup_GroupData.Get(_i32PageNum);
    if (!page) return 0;
    if (page->_i32HighGroup < 1) Log::Error("Contol_Awakeing_Awake JobArr Error : {}", page->_i32PageIndex);
    return std::max(page->_i32HighGroup - 1, 0);
}

void Control_Awakening_Awake::OpenTab(int i32PageIndex) {
    Control_Awakening_Awake_IconCtrl& icons = *_control_Awakening_Awake_IconCtrl;
    // Has to run before ImageSetting puts the new looks on the icons. The first page, or the same
    // page again, has nothing to fade out.
    if (_i32PageNum != 0 && _i32PageNum != i32PageIndex) icons.FadeOut();
    ClearAllEffect();
    Update_TransformSetting();
    ShowPart(_GObj_Block, false);
    ShowPart(ButtonNextProgress, false);
    const auto tree = LookOf(_control_Awakening_Awake_IconDatas, i32PageIndex),
               weapon = LookOf(_control_Awakening_Awake_IconDatas_Sub, i32PageIndex);
    // Both looks are needed. If one is missing, _i32PageNum keeps the page from before.
    if (!tree || !weapon) return icons.UI_Reset();
    // Has to be set before MarkNext and CurruntPageClearEffect, which both read the page from
    // here.
    _i32PageNum = i32PageIndex;
    icons.AllEffectClose();
    icons.ImageSetting(*tree, *weapon);
    icons.SetNode_For_Page(i32PageIndex);
    icons.FadeIn();

    const AwakeningPage now = TextDataHolder::GetTextData_Awakening().GetNeedOpen_AwakenIndex_OnPage(i32PageIndex);
    const auto page = TextDataHolder::GetTextData_Awakening().m_PageGroup_GroupData.Get(i32PageIndex);
    // The cluster of the next node is selected; on a page that is all open it's the last cluster,
    // and on a page without a next node for another reason it's none.
    if (now.Next)
        icons.Select_NodeGroup(now.Next->_i32StapGroup);
    else if (now.Is == AwakeningPage::AllOpen)
        icons.Select_NodeGroup(page->_Dic_NodeGroup_i32List_AwakeIndex_beContainedNodeGroup.Keys().Last());
    else
        icons.ReSet_NodeGroup();
    MarkNext(now.Next);
    if (now.Is == AwakeningPage::WaitsForEarlierPage) {
        ShowPart(_GObj_Block, true);
        _Text_Block->SetText(Words(fmt::format("UI.Awake.NeedAwakeCondition_{}", page->_i32PageIndex)));
    }
    icons.ActiveWhePoneEffect(false);
    _Control_Awakening_StatList_Of_Page->Set_PageData(i32PageIndex);
    CurruntPageClearEffect();
    icons.MaskSetting();
}

// Asks about the page that is shown, not about the page of a tried node.
bool Control_Awakening_Awake::IsPageWhole() const {
    return TextDataHolder::GetTextData_Awakening().Check_CanAwake_Page(_i32PageNum) == e_Check_All_NodeOpend;
}
void Control_Awakening_Awake::CurruntPageClearEffect() {
    if (IsPageWhole()) _control_Awakening_Awake_IconCtrl->ActiveTreeCompleteLoopEffect(true);
}

void Control_Awakening_Awake::Update_TransformSetting() {
    ShowPart(_obj_Setting_Check, Settings::Convenience_AwakeningSetting.IsOn());
}
void Control_Awakening_Awake::ClickAwakeSettingCheck() {
    // The mark itself tells the old state; Update_TransformSetting keeps it equal to the setting.
    // If it was shown, 0 is written and the mark goes away.
    const bool wasOn = IsShown(_obj_Setting_Check);
    Settings::Convenience_AwakeningSetting.Write(wasOn ? 0 : 1);
    Sound(wasOn ? e_SoundType::Sound_On_Avatar_NotHide : e_SoundType::Sound_On_Avatar_Hide);
    Update_TransformSetting();
}

// The next node follows from a result, so it isn't shown before that.
void Control_Awakening_Awake::ShowMeans() {
    // Nothing is lost by skipping this, because AwakeResultUIUpdate sets the data of the page
    // again while the result is shown.
    if (!bCheckIsAnim()) _Control_Awakening_StatList_Of_Page->ShowNext();
}

// --- Tries

static int WhyNotAwake(e_Check_CanAwake_Page_Result page) {
    // Only called for a page that can't be tried. States without a case of their own share the
    // last code.
    switch (page) {
    case e_Check_All_NodeOpend: return ENUM_ALL_ERROR_AWAKE_OVER_BEGYEONG;
    case e_CheckCost: return ENUM_ALL_ERROR_AWAKE_MATERIAL_COUNT;
    case e_BeforePage_AllClear: return ENUM_ALL_ERROR_AWAKE_BEGYEONG_INDEX;
    default: return ENUM_ALL_ERROR_AWAKE_RATE_FAIL;
    }
}
void Control_Awakening_Awake::Click_TryAwake() {
    if (bCheckIsAnim()) return ToastWords("Control_Awakening_Awake.Click_TryAwake.297.60");
    const auto state = TextDataHolder::GetTextData_Awakening().Check_CanAwake_Page(_i32PageNum);
    // While the icons aren't ready the click is dropped without a message, unlike the refusals
    // below.
    if (_control_Awakening_Awake_IconCtrl->State() < Control_Awakening_Awake_IconCtrl::e_State::Ready) return;
    if (state == Can_Awake) {
        // Can_Awake doesn't cover the item chosen in the list, so that is checked apart, with the
        // same message as for e_CheckCost.
        if (!_Control_Awakening_StatList_Of_Page->HasNeedItem())
            return TellRefusal(ENUM_ALL_ERROR_AWAKE_MATERIAL_COUNT);
        Game().networkMain->TryAwake(_i32PageNum, _Control_Awakening_StatList_Of_Page->NeedItem());
        return Sound(e_SoundType::Sound_On_EachNodeOpenTry);
    }
    TellRefusal(WhyNotAwake(state));
}

void Control_Awakening_Awake::OnAwakeResult(bool isOpen, int i32Try_AwakeIndex) {
    // ShowResult relies on this check when it uses the node without testing it.
    if (!NodeOf(i32Try_AwakeIndex)) return;
    // A result still being shown would otherwise go on and move the marks while the new one waits.
    Stop(Result_Process);
    ShowPart(ButtonNextProgress, true);
    // Glow and ring go to the tried node whatever the outcome, so the player can't tell yet
    // whether it has opened.
    Active_ProcessReady2(_control_Awakening_Awake_IconCtrl->NodeIcon(i32Try_AwakeIndex));
    Result_Ready = {isOpen, i32Try_AwakeIndex};
}

void Control_Awakening_Awake::Click_ButtonNextProgress() {
    ShowPart(ButtonNextProgress, false);
    // Taking the result out first makes a second press do nothing. From here on the running
    // routine keeps bCheckIsAnim true.
    if (const auto ready = std::exchange(Result_Ready, {})) Start(Result_Process, ShowResult(*ready));
}

// Takes the result by value, because the routine outlives the caller's variable; a reference would
// dangle after the first wait. With the default times a failure takes 0.3 seconds, a single node
// 0.5 + 0.3 = 0.8, and the last node of a cluster 0.5 + 1 + 0.5 + 0.3 = 2.3.
Routine Control_Awakening_Awake::ShowResult(Result result) {
    Control_Awakening_Awake_IconCtrl& icons = *_control_Awakening_Awake_IconCtrl;
    const _TextData_Awakening& node = *NodeOf(result.Node);
    // The waiting is over, so glow and ring go before the outcome appears in the same container.
    Active_ProcessReady2(nullptr);
    icons.ActiveEffect_Node_New(result.Node, result.IsOpen);
    if (!result.IsOpen) {
        Active_Whepone_Fail(icons.NodeIcon(result.Node), true);
        Sound(e_SoundType::Sound_On_EachNodeOpen_Fail);
        icons.ActiveWhePoneFailEffect(true);
        AwakeResultUIUpdate(result.Node);
        co_await Seconds(fThirdWait);
        co_return CurruntPageClearEffect();
    }

    Sound(e_SoundType::Sound_On_EachNodeOpen_Success);
    // Hides the mark that an earlier failed try may have left, since the branch above doesn't take
    // it away.
    Active_Whepone_Fail(nullptr, false);
    icons.ActiveWheponeSucessEffect(true);
    // True when the tried node was the last closed one of its cluster; then the flower opens
    // before the page moves on to the next cluster.
    if (TextDataHolder::GetTextData_Awakening().IsNodeGroupWhole(node._i32PageIndex, node._i32StapGroup)) {
        co_await Seconds(FirstWait);
        co_await OpenCluster(node._i32StapGroup);
        AwakeResultUIUpdate(result.Node);
        co_await FadeWeapon();
        co_await Seconds(fThirdWait);
        AwakeResultUIUpdate(result.Node); // a page that is complete now gets its bright weapon back
    } else {
        co_await Seconds(fSecondWait);
        AwakeResultUIUpdate(result.Node);
        co_await Seconds(fThirdWait);
    }
    CurruntPageClearEffect();
    // The single effect belongs to the moment of completion. OpenTab shows a completed page with
    // the lasting glow alone.
    if (IsPageWhole()) icons.ActiveTreeCompleteShotEffect(true);
}

// First the weapon lights up as a whole, then after a wait the flower opens. Ends with a wait of
// its own, so the caller can go on at once.
Routine Control_Awakening_Awake::OpenCluster(int cluster) {
    Control_Awakening_Awake_IconCtrl& icons = *_control_Awakening_Awake_IconCtrl;
    Sound(e_SoundType::Sound_On_Whepone_End);
    icons.Change_WheponeColor(Color::White);
    icons.ActiveEffect_Node_All();
    icons.ActiveWhePoneEffect(true);
    co_await Seconds(fWheponeTo_NodeGroupDeleay);
    icons.ActiveEffect_NodeGroup2(cluster);
    const Ref<SceneObject> flower = icons.ClusterIcon(cluster);
    // Both marks of the tree sit in one container, so they have to get the same flower.
    Active_Tree_Success(flower);
    Active_Tree_Next(flower);
    Active_Whepone_Next(flower); // the glow leaves the weapon for the flower
    Sound(e_SoundType::Sound_On_NodeGroup_Open);
    co_await Seconds(fSecondWait);
}

// Darkens the weapon again, since the next cluster begins with a dark one.
Routine Control_Awakening_Awake::FadeWeapon() {
    // Measured by the clock rather than by frames, so the fade takes equally long at any frame
    // rate. After 0.2 of 0.5 seconds the colour is 0.4 of the way to Asleep.
    const double start = Clock::ExactRealTime();
    while (true) {
        const float part = Clamp01(static_cast<float>((Clock::ExactRealTime() - start) / WheponeFadeOutTime));
        _control_Awakening_Awake_IconCtrl->Change_WheponeColor(
            Color::Lerp(Color::White, Control_Awakening_Awake_IconCtrl::Asleep, part));
        // Tested after the colour is set, so the last step lands exactly on Asleep.
        if (part >= 1) co_return;
        co_await NextFrame();
    }
}

// Finds the next node afresh instead of counting on from the tried one, so it serves both
// outcomes. An unknown node changes nothing.
void Control_Awakening_Awake::AwakeResultUIUpdate(int i32_TryAwakeIndex) {
    const auto* tried = NodeOf(i32_TryAwakeIndex);
    if (!tried) return;
    const AwakeningPage now =
        TextDataHolder::GetTextData_Awakening().GetNeedOpen_AwakenIndex_OnPage(tried->_i32PageIndex);
    // A page that is all open has no next node, so the cluster of the tried node stays selected.
    // If there is no next node for another reason, the page is left as it is.
    const auto* node = now.Is == AwakeningPage::AllOpen ? tried : now.Next;
    if (!node) return;
    _control_Awakening_Awake_IconCtrl->SetNode_For_Page(node->_i32PageIndex);
    _control_Awakening_Awake_IconCtrl->Select_NodeGroup(node->_i32StapGroup);
    MarkNext(now.Next);
    _Control_Awakening_StatList_Of_Page->Set_PageData(tried->_i32PageIndex);
}

// --- Marks

// Shows the effect of this awakening on the icon, from its beginning.
void Control_Awakening_Awake::EffectObj_On_Off(const List<Ref<SceneObject>>& effects,
                                               const Ref<RectTransform>& container, const Ref<SceneObject>& icon) {
    // Everything goes off first, so a null icon or an awakening without a version simply hides the
    // mark. Turning the chosen one on again also restarts it.
    for (const Ref<SceneObject>& effect : effects) effect->SetActive(false);
    if (!icon || !effects.Has(JobArr())) return;
    container->Object().SetParent(icon, Keep::Local);
    // Only after the change of parent does zero mean the place of the new icon.
    container->SetAnchoredPosition({});
    effects[JobArr()]->SetActive(true);
}

void Control_Awakening_Awake::Active_Tree_Next(const Ref<SceneObject>& icon) {
    EffectObj_On_Off(_Rect_EffectCon_Tree_Next, _Rect_EffectCon_Tree, icon);
}
void Control_Awakening_Awake::Active_Tree_Success(const Ref<SceneObject>& icon) {
    EffectObj_On_Off(_Rect_EffectCon_Tree_Sucess, _Rect_EffectCon_Tree, icon);
}
void Control_Awakening_Awake::Active_Whepone_Next(const Ref<SceneObject>& icon) {
    EffectObj_On_Off(_Rect_EffectCon_Whepone_Next, _Rect_EffectCon_Whepone, icon);
}
void Control_Awakening_Awake::Active_Whepone_Ready(const Ref<SceneObject>& icon) {
    EffectObj_On_Off(_Rect_EffectCon_Whepone_Ready, _Rect_EffectCon_Whepone, icon);
}
void Control_Awakening_Awake::Active_Whepone_Sucess1(const Ref<SceneObject>& icon, bool bDeActiveOthers) {
    if (bDeActiveOthers) Active_Whepone_Fail(nullptr, false);
    EffectObj_On_Off(_Rect_EffectCon_Whepone_Success1, _Rect_EffectCon_Whepone, icon);
}
void Control_Awakening_Awake::Active_Whepone_Sucess2(const Ref<SceneObject>& icon, bool bDeActiveOthers) {
    // Passes false because Active_Whepone_Fail ends this effect in turn; with true the two would
    // call each other without end.
    if (bDeActiveOthers) Active_Whepone_Fail(nullptr, false);
    EffectObj_On_Off(_Rect_EffectCon_Whepone_Success2, _Rect_EffectCon_Whepone, icon);
}
void Control_Awakening_Awake::Active_Whepone_Fail(const Ref<SceneObject>& icon, bool bDeActiveOthers) {
    if (bDeActiveOthers) Active_Whepone_Sucess2(nullptr, false);
    EffectObj_On_Off(_Rect_EffectCon_Whepone_Fail, _Rect_EffectCon_Whepone, icon);
}
void Control_Awakening_Awake::ClearAllEffect() {
    // Null switches off all versions in a list, so this works even while _i32PageNum still names
    // the page before.
    Active_Tree_Next(nullptr);
    Active_Tree_Success(nullptr);
    Active_Whepone_Next(nullptr);
    Active_Whepone_Ready(nullptr);
    Active_Whepone_Sucess1(nullptr, false);
    Active_Whepone_Sucess2(nullptr, false);
    Active_Whepone_Fail(nullptr, false);
}

// Moves the marks from a shown result to the next node. The glow goes off, as it belongs to a
// change in progress, and the ring alone shows what a try is for. Without a node the ring goes off
// too.
void Control_Awakening_Awake::MarkNext(const _TextData_Awakening* node) {
    if (node) Active_Tree_Next(_control_Awakening_Awake_IconCtrl->ClusterIcon(node->_i32StapGroup));
    Active_Whepone_Next(nullptr);
    Active_Whepone_Ready(node ? _control_Awakening_Awake_IconCtrl->NodeIcon(node->_i32Index) : nullptr);
}
void Control_Awakening_Awake::Active_ProcessReady2(const Ref<SceneObject>& icon) {
    // Both marks share the container of the weapon, so they're given one icon; null hides both.
    Active_Whepone_Next(icon);
    Active_Whepone_Ready(icon);
}
