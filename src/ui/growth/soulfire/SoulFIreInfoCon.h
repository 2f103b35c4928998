// The panel beside a soul fire: what its steps or the levels of a slot give, and what the next one costs. It says
// whether the window raises the fire or refines its slots.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Button_Type1;
class Dropdown;
class ItemIcon_New;
class ListItem_SoulFireInfo;
class RectTransform;
class ScrollView;
class Text;
class UICon_SoulFire;
class _TextData_SoulFire;
class _TextData_SoulFireEnchantInfo;
enum class SoulFireInfoType : int32_t;

class SoulFIreInfoCon : public Component {
public:
    void SetGroupIndex(int GroupIndex, const Ref<UICon_SoulFire>& UICon_SoulFire_);
    void UpdateInfo();
    void OnDropdownValueChanged(int iSoulFireTypeIndex);
    void SetSelectFireInfo(int selectStep); // the player has pressed a slot; from 1
    void CheckItem();
    void ClickStatOpenButton();
    void ClickStatCloseButton();
    void ClickApply();

    static std::string StatsOf(const _TextData_SoulFire& step);

    SoulFireInfoType eCurSoulFireInfoType;         // whether it raises the fire, or refines its slots
    int _iCurrentSoulFireEnchantIndex = 0;         // the chosen slot among those of all fires
    bool bIsSoulFireEnchant_SuccessUpdate = false; // keeps the chosen slot once

    Ref<Dropdown> _Dropdown_SoulFireEnchant; // chooses between both
    Ref<SceneObject> RedDot;                 // its slots wait to be seen

    // --- What holds now and what comes next
    Ref<SceneObject> _InfoObject;
    Ref<RectTransform> _RectTransformExplainCon, _EnchantInfoCon_RectTransform;
    Ref<ScrollView> _InfoScroll;
    Ref<Text> _StapNameText;
    List<Ref<ListItem_SoulFireInfo>> _CurrentInfo; // both of them
    Ref<SceneObject> _ApplyObject;                 // its look is shown

    // --- All steps or levels, in its place
    Ref<SceneObject> _StatObject;
    Ref<RectTransform> _StatViewRectTr, _StatContentsRectTr;
    Ref<ScrollView> _StatScroll;
    Ref<Text> _StatTitleText;
    List<Ref<ListItem_SoulFireInfo>> _StatInfo; // the first is copied for more

    // --- Trying for the next one
    Ref<SceneObject> _Obj_Tries, _Obj_Whole; // what it takes; or that there is none
    Ref<Text> _EnchantTitleText, _EnchantPercentText, _EnchantButtonText, _AutoEnchantButtonText,
        _AutoStopEnchantButtonText, _EnchantViewPassCheck_Text;
    Ref<Button_Type1> _EnchantButton, _AutoEnchantButton;

    // --- The material of a step
    Ref<SceneObject> _ItemViewObject;
    Ref<ItemIcon_New> _ItemIcon;
    Ref<Text> _ItemNameText, _ItemCountText;

    // --- The two materials of a level, and the fires that it burns
    Ref<SceneObject> _ItemViewEnchantObject1, _ItemViewEnchantObject2, _EnchantUselSoulFire_CountObject;
    Ref<ItemIcon_New> _ItemEnchantIcon1, _ItemEnchantIcon2;
    Ref<Text> _ItemEnchantNameText1, _ItemEnchantCountText1, _ItemEnchantNameText2, _ItemEnchantCountText2,
        _EnchantUselSoulFire_CountText;

    SoulFIreInfoCon();

protected:
    void Created() override;

private:
    using Steps = List<_TextData_SoulFire*>;
    using Levels = List<_TextData_SoulFireEnchantInfo*>;
    struct Line {
        std::string Title, Contents;
        bool IsReached;
    };

    const Steps* GroupSteps() const;
    const Levels* GroupLevels() const;
    bool CheckSoulFireEnchantRedDotActive() const; // the slots are open, and none is refined yet
    void UpdateRedDot();
    void SetSoulFireEnchantBlock(bool isOpen); // the choice between both is there
    void SetEnchantMaterialViewActive();
    void SetApply();
    void ShowTries(bool hasNext);
    void EnableTries(bool on);
    void ShowNext(const std::string& title, const std::string& contents);
    void HideNext();
    void ShowList(const List<Line>& lines);
    Routine ScrollPositionCoroutine();
    static void ShowMaterial(const Ref<ItemIcon_New>& icon, const Ref<Text>& name, int item);

    // --- Raising the fire (SoulFIreInfoCon_Steps.cpp)
    void SetSoulFire_StepUpInfo();                     // the step that holds now, and the next one
    void SetSoulFire_StepUpStat();                     // all steps
    void SetSelectSoulFire_StepUpInfo(int selectStep); // the one whose slot was pressed, in place of the next
    void CheckSoulFire_StepUpNeedItem();               // what the next one takes
    std::string Condition(const _TextData_SoulFire& step, const char* key) const;

    // --- Refining a slot (SoulFIreInfoCon_Levels.cpp)
    void SetSoulFire_EnchantInfo();                     // the chosen slot's level and the next one
    void SetSoulFire_EnchantStat();                     // all its levels
    void SetSelectSoulFire_EnchantInfo(int selectStep); // the same of the slot that was pressed
    void ShowLevel(const std::string& now, const std::string& next, const std::string& full); // with these titles
    void CheckSoulFire_EnchantNeedItem();                                                     // what the next one takes
    static std::string StatsOf(const _TextData_SoulFireEnchantInfo& level);

    Ref<UICon_SoulFire> _UICon_SoulFire;
    int _CurrentGroupIndex = 0;                    // the fire, from 1
    bool BIsSoulFIreEnchant_FirstOpen = false;     // the first slot that isn't whole is still to be chosen
    bool bIsCheckSoulFireEnchantRedDotOpen = true; // the player hasn't looked at the slots of this fire
    bool bIsSoulFireEnchantRedDotOpen = true;      // the dot is lit, in the open list of choices, too
};

class ListItem_SoulFireInfo : public Component {
public:
    void SetInfo(const std::string& Title, const std::string& Contents);
    Ref<Text> _Title, _Contents;
    ListItem_SoulFireInfo() : Component(Steps::None) {}
};
