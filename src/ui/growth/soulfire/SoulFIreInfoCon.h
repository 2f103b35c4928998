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
    void SetSelectFireInfo(int groupIndex, int selectStep); // the player has pressed a slot
    void CheckItem();
    void ClickStatOpenButton();
    void ClickStatCloseButton();
    void ClickApply();

    static std::string StatsOf(const _TextData_SoulFire& step);

    SoulFireInfoType eCurSoulFireInfoType;
    int _iCurrentSoulFireEnchantIndex = 0;         // the chosen slot among those of all fires
    bool bIsSoulFireEnchant_SuccessUpdate = false; // keeps the chosen slot once

    Ref<Dropdown> _Dropdown_SoulFireEnchant;
    Ref<RectTransform> _RectTransformExplainCon, _EnchantInfoCon_RectTransform, _StatViewRectTr, _StatContentsRectTr;
    Ref<SceneObject> RedDot, _InfoObject, _StatObject, _ApplyObject, _ItemViewObject, _ItemViewEnchantObject1,
        _ItemViewEnchantObject2, _EnchantUselSoulFire_CountObject;
    Ref<Text> _StapNameText, _EnchantTitleText, _EnchantUselSoulFire_CountText, _EnchantPercentText, _EnchantButtonText,
        _AutoEnchantButtonText, _AutoStopEnchantButtonText, _EnchantViewPassCheck_Text, _StatTitleText;
    List<Ref<ListItem_SoulFireInfo>> _CurrentInfo; // what holds now, and what comes next
    Ref<ScrollView> _InfoScroll, _StatScroll;
    Ref<ItemIcon_New> _ItemIcon, _ItemEnchantIcon1, _ItemEnchantIcon2;
    Ref<Text> _ItemNameText, _ItemCountText, _ItemEnchantNameText1, _ItemEnchantCountText1, _ItemEnchantNameText2,
        _ItemEnchantCountText2;
    Ref<SceneObject> _Obj_Tries, _Obj_Whole;
    Ref<Button_Type1> _EnchantButton, _AutoEnchantButton;
    List<Ref<ListItem_SoulFireInfo>> _StatInfo; // the first is copied for more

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
    void CheckSoulFireEnchantRedDotActive();
    void SetSoulFireEnchantBlock(int iSoulFireEnchantBlock);
    void SetEnchantMaterialViewActive();
    void SetApply();
    void ShowTries(bool hasNext);
    void EnableTries(bool on);
    void ShowNext(const std::string& title, const std::string& contents, bool isShown);

    void SetSoulFire_StepUpInfo();
    void SetSoulFire_StepUpStat();
    void SetSelectSoulFire_StepUpInfo(int selectStep);
    void CheckSoulFire_StepUpNeedItem();
    std::string Condition(const _TextData_SoulFire& step, const char* key) const;

    void SetSoulFire_EnchantInfo();
    void SetSoulFire_EnchantStat();
    void SetSelectSoulFire_EnchantInfo(int groupIndex, int selectStep);
    void ShowLevel(const std::string& now, const std::string& next, const std::string& full);
    void CheckSoulFire_EnchantNeedItem(int iSoulFireEnchantStap);

    void ShowList(const List<Line>& lines);
    Routine ScrollPositionCoroutine();

    Ref<UICon_SoulFire> _UICon_SoulFire;
    int _CurrentGroupIndex = 0;
    bool BIsSoulFIreEnchant_FirstOpen = false;
    bool bIsSoulFireEnchantRedDotOpen = true, bIsCheckSoulFireEnchantRedDotOpen = true;
};

class ListItem_SoulFireInfo : public Component {
public:
    void SetInfo(const std::string& Title, const std::string& Contents);
    Ref<Text> _Title, _Contents;
    ListItem_SoulFireInfo() : Component(Steps::None) {}
};
