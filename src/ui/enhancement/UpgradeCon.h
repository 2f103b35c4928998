// The panel that enhances one item, step by step. The player chooses an item and a stone, and can add charms that
// protect the item. The stone decides the price and the risk, and whether the item rises or falls.
#pragma once

#include "protocol/enums/ItemKinds.h"
#include "ui/enhancement/UpgradeAttempt.h"
#include "ui/enhancement/UpgradeCon_Charms.h"
#include "ui/framework/ShowMusic.h"

class Image;
class ItemIcon_New;
class ListItem_OptionSave;
class ListItem_UpgradeStat;
class Text;
class UICon_Confirm_UpgradeResult;
class _TextData_ItemEnchantInfo_New;
class _TextData_ItemInfo_New;

class UpgradeCon : public UpgradeCon_Charms {
public:
    void Open() override;
    void Close() override;

    // --- Choosing (UpgradeCon_Choosing.cpp)
    void ClickListItem(const std::shared_ptr<ItemLiveData_New>& item) override;
    bool ClickEquipItem(uint64_t unique) override; // a second press on the chosen item removes it
    bool ClickMaterialItem(uint64_t unique) override;
    void MiniInvenOpen() override;
    void SetListItemEquip(List<uint64_t>& uniques) override;
    void SetListItem(int listArr, const Ref<ListItem_Upgrade>& row, bool bData) override;
    void ShowSelecedListItem() override;
    void OtherInventoryTab(int tab) override;
    Parts UsedParts() const override { return {.ToOptions = true, .Skip = true, .Stage = true}; }
    const std::shared_ptr<ItemLiveData_New>& Target() const; // null while no item is chosen
    // Whether the stone can raise the items from their present steps. True if the items or the stone are missing.
    static bool CheckProperType_InEquip(const List<uint64_t>& equips, uint64_t material);
    static bool CheckProperType_InEquip(uint64_t equip, uint64_t material);
    static int GetUsingmaterialNum(int equipindex); // items with the same number can be enhanced together
    // Whether the next step may break or damage the item.
    static bool WarringReinforcement(int iRank, int iReinforcement, int iEnchantGroup);

    // --- The course of an attempt (UpgradeCon.cpp)
    void ClickFuntion() override;
    void ClickFuntionProcess() override;
    OutcomeWords CLickFuntionNetworkPrecess() override;
    void Delegate_FadeOut(); // called when the screen is dark: opens the full-screen window
    void EnchantCancel();    // called when the animation in the window has closed
    void ClickProtectedCheck() override;
    void ClickEffSkip() override;
    void ClickUpgradeProbButton();
    void SetConfirmProtected(bool isSkipped); // true: the player isn't warned of risks until he opens another tab
    static bool _bWarring();                  // true: he doesn't want to be warned of them

    // --- The server's answer (UpgradeCon_Result.cpp)
    void NetworkResult(int result, int detail);

    // --- Texts of the panel (UpgradeCon_Texts.cpp)
    void UpdateUi() override;
    void SetOptionStatText(); // shows the special options of the item

    Ref<ItemIcon_New> _itemIcon_Equip;
    Ref<Image> _Image_Fade;      // covers the window while the animation begins
    bool b_BeingUpgrade = false; // an attempt is running
    bool _bEquipMask = true;     // true: no effects for a chosen item; they begin after the first precious one

    Ref<Text> _Text_EquipName, _Text_ItemOldStep, _Text_ItemNewStep, _Text_Warnning;
    Ref<SceneObject> _ItemStepInfoCon, _Obj_StepArrow, _Obj_Choose;
    List<Ref<ListItem_UpgradeStat>> _ListItem_UpgradeStat;
    Ref<SceneObject> _Obj_OptionStat;
    List<Ref<ListItem_OptionSave>> _ListItem_OptionStats;
    Ref<SceneObject> _UpgradeBgEFF, _ItemEquipEff;
    // When an item is lost: the seconds at the end of the effect in which the player can go on already.
    float _ResultEffect_AfterTime = 1.2f;

private:
    bool DegradesTarget() const { return MaterialSpecialIndex() == EnchantGroup::Lowers; }
    bool TakeTarget(const Item& item);     // returns whether the chosen stone fits the item
    void CelebrateChoice(bool isPrecious); // shows effects for the choice of an item
    void DropProtectionIfBarred();
    static bool EventItem_Check(int index); // whether event equipment can be enhanced now; true for all other items
    void ClickUseProtectItem(bool isConfirmed);

    // --- What is asked before an attempt
    const char* WhyNoStep(const ItemLiveData_New& target) const; // null if the stone can change the item's step
    void TryUnlessRisky();
    void AskAboutRisk();
    void ConfirmNoneProtectedError(bool confirm, bool bCheck); // the answer; bCheck: he isn't warned any more

    // --- The attempt. Each way begins with BeginAttempt, and whatever comes of it, EndAttempt follows.
    void SetUpgradeTry();    // the player has decided: he pays, and the next one follows
    void TryInChosenWay();   // in one of these three ways:
    void TryAtOnce();        // without an animation
    void TryInWindow();      // with an animation in this window, which sends the request
    void TryOnStage();       // on a full screen, where a press calls ClickFuntionProcess
    bool SkipsShow() const;  // the player skips animations
    bool MustSeeTry() const; // whether the item has a step from which on no animation can be skipped
    void EndFade();
    void BeginAttempt(); // notes what is tried, and locks the panel
    void EndAttempt();   // the player can go on

    // --- The answer
    using Answer = AttemptEnd::Answer;
    bool ShowsAttempt() const; // whether the item and the stone of the last attempt still lie in the panel
    Routine NetworkResultAfterBasicEffect(Answer answer);
    // Applies the answer while the panel shows the attempt, and returns what the player is told.
    OutcomeWords ItemNetworkResult_Skip(const Answer& answer);
    // The same when it doesn't any more. canPlay: a full screen of its own may show the outcome, and then tells it.
    OutcomeWords ApplyUnseen(const Answer& answer, bool canPlay);

    void SetEquipIconNull();    // takes the item out
    void SetMaterialIconNull(); // the usual stone takes the place of the chosen one
    // Writes all that follows from the item and the stone. Whoever changes one of them calls this afterwards.
    void Show();
    bool ShownStoneFits() const;
    void SetEquipText();
    // Shows the present step and the next one, which may be lower.
    void ShowNextStep(const _TextData_ItemInfo_New& item);
    void SetMaterialText();
    // What a failure of the next step can do; step: its row, null if the table has none.
    std::string RiskText(const _TextData_ItemInfo_New& item, const _TextData_ItemEnchantInfo_New* step) const;
    void SetButtonImage();
    // Shows the check box "without animation" if the chosen item and stone allow it.
    void SetEffectSkip_Funtion_OnOff();

    UpgradeAttempt attempt; // the last one
    ShowMusic music;
};
