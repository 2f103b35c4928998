// A list in which the player ticks entries, mostly stats. The window that opened it gets the result.
#pragma once

#include "engine/Callback.h"
#include "engine/Containers.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class Text;
class UICon_Confirm_StatFilter;

struct StatData {
    int statIdx = 0; // a number whose meaning the opening window chooses
    std::string statName;
    FilterType filterType = FilterType::NotCheck;
};
using StatDatas = List<std::shared_ptr<StatData>>;

struct StatFilterSettingInfo {
    StatFilterSettingInfo(const StatDatas& statDatas, Callback<bool(const StatDatas&)> trySaveFunc,
                          Callback<void()> onCancle, const std::string& infoStr);

    // The entries of the list. The player's ticks change them at once, even if he cancels later: whoever mustn't keep
    // those makes new entries each time.
    StatDatas statDatas;
    Callback<bool(const StatDatas&)> trySaveFunc; // true: the result is accepted and the window closes
    Callback<void()> onCancle;
    std::string infoStr;                                 // the text above the list
    StatDatas additionalOptionDatas;                     // entries with boxes outside the list
    bool activeAllCheck = true, activeAllUncheck = true; // whether there are buttons that tick all entries, or none
    bool needsTick = false; // the button that saves is pale while no entry of the list is ticked
    std::string saveButtonStr, titleStr;
};

class ListItem_Filter_CheckBox : public ListItem {
public:
    void Init(const std::shared_ptr<StatData>& data);
    void SetCheckBox();
    void ClickCheckBox();

    Ref<SceneObject> Check_Type;
    Ref<Text> Text_type;
    std::shared_ptr<StatData> statData;
};

// UIManager::Confirm_StatFilter opens it.
class UICon_Confirm_StatFilter : public UICon {
public:
    void Init(const StatFilterSettingInfo& info);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void Click_ALL_Check() { TickAll(FilterType::Check); }
    void Click_ALL_Cancel() { TickAll(FilterType::NotCheck); }
    void Click_itemSujibSetList(); // the button that saves: hands the entries to trySaveFunc
    void OnCancle();
    void EscapeClose() { OnCancle(); }
    void RefreshUI();
    void LightSave(); // the button that saves is bright or pale, see needsTick

    Ref<SceneObject> Obj_AllCheckBtn, Obj_AllUncheckBtn;
    List<Ref<ListItem_Filter_CheckBox>> AdditionalCheckBoxes;
    Ref<::InfinitScroll> InfinitScroll;
    Ref<Text> Text_Title, Text_Info, Text_SaveButton;
    std::optional<StatFilterSettingInfo> settingInfo;

private:
    void TickAll(FilterType state);
};
