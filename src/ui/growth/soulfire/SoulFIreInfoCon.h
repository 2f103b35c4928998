// The panel beside a soul fire. It shows what the steps of the fire give, or the levels of one slot, and what the next
// one costs. Its drop-down decides whether the window raises the fire or refines its slots.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/SoulFires.h"
#include "ui/growth/soulfire/SoulFireTexts.h"

class Button_Type1;
class Dropdown;
class ItemIcon_New;
class ListItem_SoulFireInfo;
class RectTransform;
class ScrollView;
class Text;
class UICon_SoulFire;

// Whether the window raises a fire or refines its slots.
enum class SoulFireInfoType : int32_t { StepUp = 0, Enchant = 1 };

class SoulFIreInfoCon : public Component {
public:
    void SetGroupIndex(int GroupIndex, const Ref<UICon_SoulFire>& UICon_SoulFire_); // shows this fire; from 1
    void UpdateInfo();                                   // shows everything anew, in the window, too
    void OnDropdownValueChanged(int iSoulFireTypeIndex); // a SoulFireInfoType
    void SetSelectFireInfo(int selectStep);              // the player has pressed this slot; from 1
    void CheckItem();                                    // shows what the next try costs, and whether he can pay
    void ClickStatOpenButton();                          // opens the list of all steps or levels
    void ClickStatCloseButton();
    void ClickApply(); // lights the fire, or puts it out
    bool IsRefining() const { return eCurSoulFireInfoType == SoulFireInfoType::Enchant; }

    SoulFireInfoType eCurSoulFireInfoType = SoulFireInfoType::StepUp;
    FireSlot _iCurrentSoulFireEnchantIndex; // the chosen slot

    Ref<Dropdown> _Dropdown_SoulFireEnchant; // chooses between raising and refining
    Ref<SceneObject> RedDot;                 // the player hasn't looked at the slots that can be refined

    // --- The present step or level, and the next one
    Ref<SceneObject> _InfoObject;
    Ref<ScrollView> _InfoScroll;
    Ref<Text> _StapNameText;
    List<Ref<ListItem_SoulFireInfo>> _CurrentInfo; // the present one and the next one
    Ref<SceneObject> _ApplyObject;                 // the mark that this fire is lit

    // --- The list of all steps or levels, which replaces these two
    Ref<SceneObject> _StatObject;
    Ref<RectTransform> _StatViewRectTr, _StatContentsRectTr;
    Ref<ScrollView> _StatScroll;
    Ref<Text> _StatTitleText;
    List<Ref<ListItem_SoulFireInfo>> _StatInfo; // the layout has only the first line; the others are copies

    // --- Trying for the next one
    Ref<Text> _EnchantTitleText, _EnchantPercentText, _EnchantButtonText, _AutoEnchantButtonText,
        _AutoStopEnchantButtonText, _EnchantViewPassCheck_Text;
    Ref<Button_Type1> _EnchantButton, _AutoEnchantButton;

    // --- What raising the fire by a step costs
    Ref<SceneObject> _ItemViewObject;
    Ref<ItemIcon_New> _ItemIcon;
    Ref<Text> _ItemNameText, _ItemCountText;

    // --- What refining a slot costs: two materials, and some of the player's soul fires
    Ref<SceneObject> _ItemViewEnchantObject1, _ItemViewEnchantObject2, _EnchantUselSoulFire_CountObject;
    Ref<ItemIcon_New> _ItemEnchantIcon1, _ItemEnchantIcon2;
    Ref<Text> _ItemEnchantNameText1, _ItemEnchantCountText1, _ItemEnchantNameText2, _ItemEnchantCountText2,
        _EnchantUselSoulFire_CountText;

    SoulFIreInfoCon() : Component(Steps::None) {}

protected:
    void Created() override;

private:
    // Whether the slots can be refined, but the player has neither done that nor looked at them.
    bool CheckSoulFireEnchantRedDotActive() const;
    void UpdateRedDot();
    void LookAtSlots();
    void SetSoulFireEnchantBlock(bool isOpen); // isOpen: this fire has slots to refine, so the drop-down is shown
    void SetEnchantMaterialViewActive(); // names the buttons and shows the right lines for raising, or for refining
    void SetApply();                     // shows whether this fire is lit
    void Show(const std::optional<SoulFireTexts>& texts);
    void EnableTries(bool on, bool hasNext); // whether the buttons for tries can be pressed; dead ones say why
    void ShowList(const List<SoulFireTexts::Part>& all, int reached);
    Routine ScrollPositionCoroutine();

    // --- Raising the fire
    void SetSoulFire_StepUpInfo();                     // shows the present step and the next one
    void SetSelectSoulFire_StepUpInfo(int selectStep); // shows the step of the pressed slot in place of the next one
    void CheckSoulFire_StepUpNeedItem();               // shows what the next step costs
    void SetSoulFire_StepUpStat();                     // lists all steps

    // --- Refining a slot
    void SetSoulFire_EnchantInfo();                     // shows the present level of the chosen slot, and the next one
    void SetSelectSoulFire_EnchantInfo(int selectStep); // chooses the slot that was pressed
    void CheckSoulFire_EnchantNeedItem();               // shows what the next level costs
    void SetSoulFire_EnchantStat();                     // lists all levels of the slot

    Ref<UICon_SoulFire> _UICon_SoulFire;
    int _CurrentGroupIndex = 0;                    // the number of the fire, from 1
    bool bIsCheckSoulFireEnchantRedDotOpen = true; // he hasn't looked at its slots since he chose it
    int listed = 0, reachedOfList = 0; // the lines of the list, and how many of its steps or levels are reached
};

class ListItem_SoulFireInfo : public Component {
public:
    void SetInfo(const std::string& Title, const std::string& Contents);
    Ref<Text> _Title, _Contents;
    ListItem_SoulFireInfo() : Component(Steps::None) {}
};
