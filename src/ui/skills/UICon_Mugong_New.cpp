// How the skill window opens and closes, and how it follows changes of the skills.
#include "ui/skills/UICon_Mugong_New.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/rules/EffectKinds.h"
#include "game/rules/HeldSkills.h"
#include "game/state/NewSkills.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "map/EffectEndEvent.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/skills/ListItem_Skill.h"
#include "ui/skills/MugongCon_SkillInfo_New.h"
#include "ui/skills/SkillPlaces.h"
#include "ui/skills/UICon_SkillUpgrade.h"
#include "world/FieldSounds.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Mugong_New, UICon,
          FIELDS(Text_Title, InfinitScroll, _MugongCon_SkillInfo, Text_NoneList, text_BonusStat, text_AddSkillPoint,
                 _Text_SkillUpgrade, _Obj_NoneSkill, Obj_UpgradeBtn, Obj_Line, Icon_Passive, _obj_PassiveMark,
                 Text_PassiveBonus, _obj_PassiveBonus_Select, Text_MainTap, Text_MainTap_Badge, Img_MainTap_Selected),
          ACTIONS(Close, ClickMainTap, ClickUpgradeBtn, ClickBreakthrough, ClickPresetListItem,
                  Click_PassiveSkillBonus))

using Kind = enum_UICon;

// The array exists for its initialisers, which register the window's refreshes while the program's
// static objects are set up. Only SkillList passes true and has the tab listed again; Skills and
// Stats redraw the present rows, and CoolDowns touches nothing but the cooldowns.
static const bool newMugongRefreshes[] = {
    WindowKinds::RefreshesWith<UICon_Mugong_New>(Refresh::Skills, Kind::UICon_Mugong_New,
                                                 [](UICon_Mugong_New& window) { window.UpdateInfo(false); }),
    WindowKinds::RefreshesWith<UICon_Mugong_New>(Refresh::SkillList, Kind::UICon_Mugong_New,
                                                 [](UICon_Mugong_New& window) { window.UpdateInfo(true); }),
    WindowKinds::RefreshesWith<UICon_Mugong_New>(Refresh::CoolDowns, Kind::UICon_Mugong_New,
                                                 [](UICon_Mugong_New& window) { window.UpdateCool(); }),
    WindowKinds::RefreshesWith<UICon_Mugong_New>(Refresh::Stats, Kind::UICon_Mugong_New, // also the points
                                                 [](UICon_Mugong_New& window) { window.UpdateInfo(false); }),
};

// TabOf never returns Null, so a refresh that comes before the first tab is opened lists no
// skills.
UICon_Mugong_New::UICon_Mugong_New() : enum_MainTap(enum_SkillTypeOrderTap::Null) {}

// --- Its life

void UICon_Mugong_New::Init() {
    // Runs once, from the first Open. The texts written here are therefore not renewed at later
    // openings.
    UICon::InitUI();
    _bIsInit = true;
    WriteText(Text_Title, HeldSkills::Title());
    WriteText(Text_NoneList,
              TextData_SKillInfo::InWordsOfOwnJob(GameMain::GetAutoTranslate("UICon_Mugong_New.Init.200.43")));
}

void UICon_Mugong_New::Open() {
    // An active object counts as an open window only after Init. Without that condition, an object
    // that starts out active would be closed by the first attempt to open it.
    if (_bIsInit && Object().ActiveSelf()) return Close();
    if (!_bIsInit) Init();
    const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_;
    if (screen && IsShown(screen->MenuCon)) screen->Click_MainMenu();
    UICon::Open();
    ShowTabBadges();
    ShowBonusPoints();
    // Each opening starts at this tab, whichever was open before. It comes before the panel's
    // update because changing the tab can close the panel.
    ClickMainTap(ToInt(enum_SkillTypeOrderTap::Acive));
    _MugongCon_SkillInfo->UpdateInfo();
    WriteText(_Text_SkillUpgrade, HeldSkills::TrainingTitle());
    ShowAddedPoints();
    ShowPassivePlaces();
}

void UICon_Mugong_New::OpenSound() {
    if (GameMain::Instance) Game().SoundEffect("Sound_UI_Skill");
}

void UICon_Mugong_New::Close() {
    // Close can also be called while the window is hidden, and then the list of seen skills is
    // left alone. Clearing it lets the next opening collect them from the start.
    if (Object().ActiveSelf()) {
        NewSkills::ClearList_SkillBadge(List_CheckedSkill);
        List_CheckedSkill.Clear();
    }
    _MugongCon_SkillInfo->Close();
    ShowPart(_Eff_SkillLevelUp, false);
    UICon::Close();
}

// A skill without a tab is reported as -1, which is no tab's number; one of the Acive tab gives 0.
void UICon_Mugong_New::ShowTabBadges() {
    SkillPlaces::ShowTabDots(Text_MainTap_Badge, [](const _TextData_SKillInfo_New& row) {
        const std::optional<enum_SkillTypeOrderTap> tab = TabOf(row);
        return tab ? ToInt(*tab) : -1;
    });
}

// --- Changes

void UICon_Mugong_New::UpdateInfo(bool NeedReSetListItem) {
    // The list has to be made anew before its rows are drawn, since the rows look up their skills
    // in it by position.
    if (NeedReSetListItem) ClickMainTap(ToInt(enum_MainTap));
    InfinitScroll->RefreshListItem(true);
    _MugongCon_SkillInfo->UpdateInfo();
    // Follows the panel's update, because the planned points are read from the panel.
    ShowBonusPoints();
    ShowAddedPoints();
    ShowPassivePlaces();
}

void UICon_Mugong_New::ShowBonusPoints() {
    const int points = Game()._PlayData->_Stat.BonusSkillPoint();
    std::string text = Words("UI.SKILL.BONUS_POINT");
    // With 10 points, of which 3 are planned in the panel, "#" becomes 7 and "$" becomes 10. The
    // colour below goes by the 10, so the text stays white even when all points are planned.
    text = ReplaceAll(text, "#", UnspentPointsText(points - _MugongCon_SkillInfo->iGrownSkillPoint));
    text = ReplaceAll(text, "$", UnspentPointsText(points));
    WriteText(text_BonusStat,
              TextColours::RichTextColor(points != 0 ? enum_TextColor::White : enum_TextColor::Gray, text));
}
void UICon_Mugong_New::ShowAddedPoints() {
    const int points = Game()._PlayData->_Stat.AddBonusSkillPoint();
    const std::string text = Words("UI.SKILL.ADD_BONUS_POINT_COUNT");
    constexpr const char* Golden = "#E5B85D";
    // Zero and less are dimmed. The colour tag is put around the finished text, with the number
    // already in it.
    WriteText(text_AddSkillPoint, fmt::format("<color={}>{}</color>", points < 1 ? TextColours::Dim : Golden,
                                              ReplaceAll(text, "#d", ToText(points))));
}

// The scroll list also holds rows that are switched off. They are left out, so callers don't act
// on a skill that such a row showed earlier.
List<Ref<ListItem_Skill>> UICon_Mugong_New::Rows() const {
    List<Ref<ListItem_Skill>> rows;
    for (const Ref<ListItem>& row : InfinitScroll->list_ListItem)
        if (row->Object().ActiveSelf()) rows.Add(row.As<ListItem_Skill>());
    return rows;
}

void UICon_Mugong_New::UpdateCool() {
    // Also false when a parent is hidden, which spares the work while nothing can be seen.
    if (!Object().ActiveInHierarchy()) return;
    for (const Ref<ListItem_Skill>& row : Rows()) row->Set_SkillCool(row->SkillIndex);
}

void UICon_Mugong_New::On_Eff_SkillLevelUp(int listKey) {
    if (InfinitScroll->list_ListItem.Empty()) return;
    // The first row stands in when no active row shows the skill, for instance because it is
    // scrolled out of view.
    Ref<SceneObject> target = &InfinitScroll->list_ListItem[0]->Object();
    for (const Ref<ListItem_Skill>& row : Rows())
        if (row->SkillIndex == listKey) target = &row->Object();
    // The effect is taken from the pool once and then kept. If the pool gave none, the member
    // stays null and the next call tries again.
    if (!_Eff_SkillLevelUp) {
        _Eff_SkillLevelUp = Game().OutPoolEffect_UI_ListItem(RowEffect::WhiteBox, target);
        const Ref<RectTransform> place = _Eff_SkillLevelUp ? _Eff_SkillLevelUp->GetComponent<RectTransform>() : nullptr;
        if (place) place->SetAnchoredPosition({5, 0});
    } else {
        // The kept effect still hangs on the row of the last skill, and Close may have switched it
        // off, so it is moved and switched on again.
        _Eff_SkillLevelUp->Object().SetParent(target, Keep::Local);
        _Eff_SkillLevelUp->Object().SetLocalPosition(Vector3::Zero);
        _Eff_SkillLevelUp->Object().SetActive(true);
    }
    if (const Ref<PC> own = OwnCharacter()) PlaySoundOf(*own, "EFF_Sound_Skill_up");
}

// --- Buttons

void UICon_Mugong_New::ClickUpgradeBtn() {
    // A window that is already open is not opened again but told which skill to show. When it has
    // to be opened first, the choice isn't passed on.
    UIManager& windows = *UIManager::instance;
    if (!windows.CheckUIActive(Kind::UICon_SkillUpgrade))
        return windows.BaseScreenUI_->UIOpen(ToInt(Kind::UICon_SkillUpgrade));
    windows.Find<UICon_SkillUpgrade>(Kind::UICon_SkillUpgrade)->Choose(Selected_SkillID);
}
void UICon_Mugong_New::ClickBreakthrough() {
    Close();
    UIManager::instance->UIOpen(Kind::UICon_Mugong);
}
