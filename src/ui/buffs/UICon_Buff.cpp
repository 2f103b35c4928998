/*
 * Lists the effects on the player's character in four tabs and opens the details of a pressed row.
 * ReSet does the filling: it hides the rows, then the present tab lists its effects anew, and each
 * listed row is shown and moved to the end. Rows are made once per number and kept in
 * dictionaries, separately for buffs and states, items, skills and lasting effects. News from the
 * field refills the list when something begins, but only hides a single row when something ends.
 */
#include "ui/buffs/UICon_Buff.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/records/BuffRecords.h"
#include "game/records/Skills.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_AddEffectInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/buffs/AdditionalEffects.h"
#include "ui/buffs/BuffDetailUIContainer.h"
#include "ui/buffs/ListItem_Buff.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/WindowKinds.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Buff, UICon,
          FIELDS(Text_MainTab, Image_SelectedMainTab, ListItem_Buff_, RectTransform_Content, _SelectObject,
                 __Obj_NoneList, _Hint, BuffDetailUIContainer_, Listitem_Buff_Suho, Listitem_Buff_Transform,
                 Listitem_Buff_CharAblilty),
          ACTIONS(ClickMainTab, Close))

using Kind = enum_UICon;

// The constant is there for its initialiser, which registers the window at the start of the
// program: a refresh of effects or stats then calls ReSet.
static const bool buffRefreshes = WindowKinds::RefreshesWith<UICon_Buff>(
    {Refresh::Effects, Refresh::Stats}, Kind::UICon_Buff, [](UICon_Buff& window) { window.ReSet(); });

// --- Its life

void UICon_Buff::Open() {
    UIManager::instance->CloseOthersAtLeft(Kind::UICon_Buff);
    UICon::Open();
    ShowPart(BuffDetailUIContainer_, false);
    // Goes through the click, so that the tab is painted and its list filled in one step.
    ClickMainTab(ToInt(BuffUITab_));
}
void UICon_Buff::Close() {
    BuffDetailUIContainer_->Close();
    UICon::Close();
}

// --- The tabs

void UICon_Buff::ClickMainTab(int tab) {
    PaintTabs(Text_MainTab, Image_SelectedMainTab, tab);
    // Must be set before ReSet, which chooses the list by it.
    BuffUITab_ = BuffUITab{tab};
    ReSet();
    BuffDetailUIContainer_->Close();
}
// Hides the rows of all tabs first, since they lie in the same list. An effect that has ended
// since the last filling thus stays hidden, as nothing below shows its row again.
void UICon_Buff::ReSet() {
    for (Rows* rows : {&dicListItem_Buff, &itemRows, &dicListItem_Passive, &dicListitem_Content})
        for (const auto& [key, row] : *rows) ShowPart(row, false);
    for (const Ref<ListItem_Buff>& row : {Listitem_Buff_Suho, Listitem_Buff_Transform, Listitem_Buff_CharAblilty})
        ShowPart(row, false);

    const Ref<PC> own = OwnCharacter();
    switch (BuffUITab_) {
    case BuffUITab::Buff: ListWhatHelps(own); break;
    case BuffUITab::AdditionalEffect: ListLastingEffects(); break;
    case BuffUITab::ShortenedPart:
        // Both lists share itemRows, so an item found in both has one row, which stands where the
        // second list puts it.
        if (own) ListItems(own->dicApplyBuJeog.Keys());
        if (own) ListItems(own->dicApplyShort.Keys());
        break;
    case BuffUITab::Debuff: ListWhatHarms(own); break;
    }
    OnBuff_ListItemChange();
    // The frame for the selected row lies within that row, and is hidden with it.
    if (IsShown(_SelectObject) && !_SelectObject->Object().ActiveInHierarchy()) BuffDetailUIContainer_->Close();
}
// Transform and guardian are read from the play data, where the index 0 means that there is none.
// They come before the check of own, so they are listed even without a character on the map.
void UICon_Buff::ListWhatHelps(const Ref<PC>& own) {
    const PlayData& play = *Game()._PlayData;
    if (play.TransformInfo->_i32TransformIndex != 0) ShowTimed(Listitem_Buff_Transform, play.TransformInfo);
    if (play.SinsuInfo->_i32SinsuIndex != 0) ShowTimed(Listitem_Buff_Suho, play.SinsuInfo);
    if (!own) return;
    for (const auto& buff : own->dicApplyBuff.Values())
        if (buff && buff->Helps()) SetBuffListItem(buff);
}
void UICon_Buff::ListWhatHarms(const Ref<PC>& own) {
    if (own) {
        for (const auto& buff : own->dicApplyBuff.Values())
            if (buff && !buff->Helps()) SetBuffListItem(buff);
        for (const auto& state : own->dicApplySpecialSkill.Values())
            if (state->bHasBuff()) SetBuffListItem(state);
    }
    const auto& wanted = Game()._PlayData->_VillainDebuff;
    // Outside the block above, as this penalty doesn't need a character on the map.
    if (wanted->bHasBuff()) ShowTimed(RowOf(dicListItem_Buff, OfWanted), wanted);
}
void UICon_Buff::ListItems(const List<int>& items) {
    // Items have a dictionary of their own because their numbers can equal those of buffs: item 5
    // and buff 5 must not share a row. The record is made for this row, which keeps it alive.
    for (const int item : items) ShowTimed(RowOf(itemRows, item), std::make_shared<ItemEffect>(item));
}

void UICon_Buff::ListLastingEffects() {
    if (const auto ability = std::make_shared<ClassAbility>(); ability->bHasBuff())
        ShowTimed(Listitem_Buff_CharAblilty, ability);
    const auto& names = TextDataHolder::GetTextData_AddEffectInfo().m_dicTextData_AddEffectInfo;
    for (enum_AddEffectType type : AdditionalEffects::Active()) {
        // The entry is used without a check, so each type that Active returns needs one in this
        // table.
        const _TextData_AddEffectInfo& name = *names[ToInt(type)];
        AddEffectContentListItem(type, name.str_IconName, name.str_EffectName);
    }
    for (const auto& [index, skill] : Game().holdSkill) {
        if (!AdditionalEffects::ComesFrom(*skill)) continue;
        const _TextData_SKillInfo_New& first = *TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(index);
        // Number and name come from the basic row of the skill; SetSkillListItem looks up the
        // raised row for the effects.
        RowOf(dicListItem_Passive, index)->SetSkillListItem(first.iSkill_Index, first.Skill_Name);
    }
}
void UICon_Buff::AddEffectContentListItem(enum_AddEffectType type, const std::string& strIcon,
                                          const std::string& strName) {
    RowOf(dicListitem_Content, ToInt(type))->SetContentListItem(type, strIcon, strName);
}

// --- Rows

Ref<ListItem_Buff> UICon_Buff::InstatiateListItem_Buff() {
    const Ref<SceneObject> made = SceneObject::Copy(&ListItem_Buff_->Object(), &RectTransform_Content->Object());
    // The copy gets the scale 1, whatever scale the template has.
    made->SetLocalScale(Vector3::One);
    return made->GetComponent<ListItem_Buff>();
}
// At the end of the list, so that the rows stand in the order in which the page lists them.
static void ShowLast(ListItem_Buff& row) {
    row.Object().SetActive(true);
    row.Object().SetAsLastSibling();
}
// Makes the row on first use and moves it to the end on each call. The order of the calls is
// therefore the order on the page, and a second call with the same key moves the row instead of
// adding one.
Ref<ListItem_Buff> UICon_Buff::RowOf(Rows& rows, int key) {
    if (!rows.Contains(key)) rows.Add(key, InstatiateListItem_Buff());
    ShowLast(*rows[key]);
    return rows[key];
}
void UICon_Buff::ShowTimed(const Ref<ListItem_Buff>& row, const std::shared_ptr<IBuff_Base>& record) {
    // A row with a fixed place may be missing from the layout.
    if (!row) return;
    // Comes before SetListItem, which hides the row if the record no longer counts; showing it
    // afterwards would undo that.
    ShowLast(*row);
    row->SetListItem(record);
}
void UICon_Buff::OnBuff_ListItemChange() {
    if (!__Obj_NoneList) return;
    bool hasRows = false;
    const SceneObject& content = RectTransform_Content->Object();
    // Asks for the row's own state, not whether it can be seen, so the answer is right even while
    // a parent is hidden.
    for (int i = 0; i < content.ChildCount(); ++i) hasRows = hasRows || content.Child(i)->ActiveSelf();
    __Obj_NoneList->SetActive(!hasRows);
    ShowPart(_Hint, hasRows && !IsShown(BuffDetailUIContainer_));
}

void UICon_Buff::SetBuffListItem(const std::shared_ptr<IBuff_Base>& record) {
    if (!record->bHasBuff())
        return Log::Error("UICon_Buff - AddBuffListItem Error : Not Contains BuffIndex : {}", record->GetName());
    RowOf(dicListItem_Buff, record->i32Index())->SetListItem(record);
}
// The row stays in the dictionary, hidden, and RowOf shows it again when the same effect returns.
void UICon_Buff::RemoveBuffListItem(int sid) {
    ShowPart(dicListItem_Buff.Get(sid), false);
    OnBuff_ListItemChange();
}
void UICon_Buff::RemoveItemListItem(int item) {
    ShowPart(itemRows.Get(item), false);
    OnBuff_ListItemChange();
}

static Ref<UICon_Buff> OpenWindow() {
    return UIManager::instance ? Opened<UICon_Buff>(Kind::UICon_Buff) : nullptr;
}
// Refills the list instead of adding a row, because ReSet knows whether the effect belongs to the
// present tab.
static void ListWhatHasCome(int) {
    if (const auto window = OpenWindow()) window->ReSet();
}
static void HideWhatGoes(int buffOrState) {
    if (const auto window = OpenWindow()) window->RemoveBuffListItem(buffOrState);
}
// The array is there for its initialisers, which subscribe to the news at the start of the
// program. The handlers look for the window each time, so they do nothing while it is closed.
static const int listFollows[] = {
    FieldNews::OwnBuffCame.Add(ListWhatHasCome),
    FieldNews::OwnStateCame.Add(ListWhatHasCome),
    FieldNews::OwnItemWorks.Add(ListWhatHasCome),
    // What ends still counts while these are told, so ReSet would list it again.
    FieldNews::OwnBuffGoes.Add(HideWhatGoes),
    FieldNews::OwnStateGoes.Add(HideWhatGoes),
    FieldNews::OwnItemEnds.Add([](int item) {
        // Needs its own handler: with RemoveBuffListItem, the number of an item could hide the row
        // of a buff.
        if (const auto window = OpenWindow()) window->RemoveItemListItem(item);
    }),
};

// --- What the pressed row does

void UICon_Buff::BuffDetialInfo(const ListItem_Buff& row) {
    // One frame serves all rows. It becomes a child of the pressed row and so moves and hides with
    // it, which ReSet uses to notice that the selected row is gone.
    if (_SelectObject) {
        _SelectObject->Object().SetParent(&row.Object(), Keep::Local);
        _SelectObject->Object().SetActive(true);
        _SelectObject->SetAnchoredPosition({0, 0});
    }
    row.ExplainIn(*BuffDetailUIContainer_);
    // Asked only after ExplainIn, which opens nothing if the effect of the row has ended; the hint
    // then stays.
    ShowPart(_Hint, !IsShown(BuffDetailUIContainer_));
}
void UICon_Buff::Unselect() {
    ShowPart(_SelectObject, false);
    ShowPart(_Hint, !IsShown(__Obj_NoneList));
}
