// Enhances one item by one step at a time. The player chooses the item and a stone, and may add what protects it; the
// stone decides what an attempt costs and risks, and whether it raises the item or lowers it.
#pragma once

#include "protocol/enums/ItemKinds.h"
#include "ui/enhancement/UpgradeCon_Base.h"
#include "ui/framework/ShowMusic.h"

class Image;
class ItemIcon_New;
class ListItem_OptionSave;
class ListItem_UpgradeStat;
class Text;
class UICon_Confirm_UpgradeResult;
class _TextData_ItemEnchantInfo_New;
class _TextData_ItemInfo_New;

class UpgradeCon : public UpgradeCon_Base {
public:
    void Open() override;
    void Close() override;

    // --- Choosing (UpgradeCon_Choosing.cpp)
    void ClickListItem(const std::shared_ptr<ItemLiveData_New>& item) override;
    bool ClickEquipItem(uint64_t unique) override; // the chosen one again gives it back
    bool ClickMaterialItem(uint64_t unique) override;
    void MiniInvenOpen() override;
    void SetListItemEquip(List<uint64_t>& uniques) override;
    void SetListItem(int listArr, const Ref<ListItem_Upgrade>& row, bool bData) override;
    void ShowSelecedListItem() override;
    void OtherInventoryTab(int tab) override;
    bool CanProtectItems() const override { return true; }
    bool LeadsToOptions() const override { return true; }
    const std::shared_ptr<ItemLiveData_New>& Target() const; // null while none is chosen
    bool isEquipTap() const;                                 // the list shows items with a rank
    // Whether a stone can raise the items from where they are; true as long as one side is missing.
    static bool CheckProperType_InEquip(const List<uint64_t>& equips, uint64_t material);
    static bool CheckProperType_InEquip(uint64_t equip, uint64_t material);
    static int GetUsingmaterialNum(int equipindex); // items of one number can be enhanced together
    // What an answer of the server makes of an item.
    static void Renew(ItemLiveData_New& target, int result, int detail, int group);
    // The next step may cost the item.
    static bool WarringReinforcement(int iRank, int iReinforcement, int iEnchantGroup);

    // --- The attempt (UpgradeCon.cpp)
    void ClickFuntion() override;
    void ClickFuntionProcess() override;
    void CLickFuntionNetworkPrecess() override;
    void Delegate_FadeOut(); // the screen is dark: the stage opens
    void EnchantCancel();    // after the attempt's show has closed
    void ClickProtectedCheck() override;
    void ClickEffSkip() override;
    void ClickUpgradeProbButton();
    void SetConfirmProtected(bool isSkipped); // the warning before a risk

    // --- Its answer (UpgradeCon_Result.cpp)
    void NetworkResult(int result, int detail);

    // --- What it shows (UpgradeCon_Texts.cpp)
    void UpdateUi() override;
    void SetOptionStatText(); // the special options of the item

    Ref<ItemIcon_New> _itemIcon_Equip;
    Ref<Image> _Image_Fade;      // covers the window while the show begins
    bool b_BeingUpgrade = false; // an attempt is under way
    bool _bEquipMask = true;     // choices have no effects: from the opening on, until a precious item was chosen

    Ref<Text> _Text_EquipName, _Text_ItemOldStep, _Text_ItemNewStep, _Text_Warnning;
    Ref<SceneObject> _ItemStepInfoCon, _Obj_StepArrow, _Obj_Choose;
    List<Ref<ListItem_UpgradeStat>> _ListItem_UpgradeStat;
    Ref<SceneObject> _Obj_OptionStat;
    List<Ref<ListItem_OptionSave>> _ListItem_OptionStats;
    Ref<SceneObject> _UpgradeBgEFF, _ItemEquipEff;
    float _ResultEffect_AfterTime = 1.2f; // seconds that a loss stays on show

private:
    bool DegradesTarget() const { return MaterialSpecialIndex() == EnchantGroup::Lowers; }
    bool CheckUseProtectItem() const;                   // protection can be used
    bool TakeTarget(const Item& item, bool canProtect); // whether the chosen stone fits it
    void CelebrateChoice(bool isPrecious);              // of an item, with effects
    void DropProtectionIfBarred();
    void OfferExtras();                     // those that go with the chosen stone
    static bool EventItem_Check(int index); // event equipment can be enhanced while its event runs
    void ClickUseProtectItem(bool isConfirmed);
    const char* WhyNoStep(const ItemLiveData_New& target) const;
    bool IsDear() const;
    void AskAboutPrice();
    void TryUnlessRisky();
    void AskAboutRisk();
    void SetUpgradeTry(); // on the stage, with a show, or at once
    void BeginAttempt();  // from here on the panel waits for the answer
    void SendUpgrade();
    void ShowTry();
    void Stage();
    Ref<UICon_Confirm_UpgradeResult> StageOfTry() const; // while it waits for the answer
    void EndFade();
    bool IsTryShown() const; // the panel still shows what was tried
    struct Answer {
        int Result = 0; // 0 success
        int Detail = 0; // the step that the item has then
    };
    void ApplyUnseen(const Answer& answer, bool canPlay);
    Routine NetworkResultAfterBasicEffect(Answer answer);
    void ItemNetworkResult_Skip(const Answer& answer);         // applies it to what is shown
    void TellToAll(const ItemLiveData_New& target, int group); // of a step that the table wants announced

    void SetEquipIconNull();
    void SetMaterialIconNull();
    bool ShownStoneFits() const;
    void SetEquipText();
    void ShowNextStep(const _TextData_ItemInfo_New& item); // beside the present one, up or down
    void SetMaterialText();
    void ShowRisk(const _TextData_ItemInfo_New& item, const _TextData_ItemEnchantInfo_New* step); // of the next step
    void SetButtonImage();
    void SetEffectSkip_Funtion_OnOff(); // offers to leave the show out where the chosen item allows it

    Item tried, triedStone;  // of the attempt under way, also when the panel has closed
    Answer staged;           // is being played
    bool _bWarring = false;  // the player doesn't want to be warned
    uint64_t agreedFor = 0;  // for whose steps he pays what they cost
    int64_t agreedPrice = 0; // of the one that he was asked about last
    ShowMusic music;
};
