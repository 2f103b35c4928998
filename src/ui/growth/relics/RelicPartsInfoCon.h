// The details of the chosen part of a relic. A drop-down chooses between restoring the part, its climax, and what the
// whole relic gives.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Dropdown;
class Image;
class ItemIcon_New;
class ItemLiveData_New;
class ScrollView;
class Text;
class _TextData_RelicPartsInfo;
struct RelicMaterialData;
struct RelicStats;

// Which parts of a relic are listed: all, or those that haven't got the best stat.
enum class enum_RelicClimaxDropBox : int32_t { All = 0, NoneClimax = 1 };

// What the button beside a part of a relic can do.
enum class Enum_RelicCondition : int32_t {
    NeedMoreCash = 0,
    Completed = 1,
    Unopened = 2,
    RestorePossible = 3,
    Possible = 4,
    AutoRestoreActivating = 5
};

class RelicPartsInfoCon : public Component {
public:
    void Close();
    // Shows this part: its climax if the drop-down stands at that, otherwise how it can be restored.
    void SelectRelicInfo(int partIdx);
    void SelectRelicClimaxInfo(int partIdx);                // shows the climax of this part
    void SetDropBoxList(enum_RelicClimaxDropBox enum_Drop); // fills the drop-down, with or without the climax
    enum View { Restore, Climax, Effects };                 // Effects: what the whole relic gives
    void SetDropBoxValue(View view);                        // sets the drop-down to this view, and shows it
    void ClickEffectDropBox();                              // shows what the drop-down stands at
    void UpdateClimaxDropDoownBadge();                      // the red dot that says that a climax can be tried
    void ShowMeans(); // the bag or the money has changed: shows whether he can pay now

    void PercentageButtonClick(); // shows the chances
    void CloseButtonClick();
    void MiniInvenOpen(); // lets the player choose a material
    void ClickSetMaterItem(const std::shared_ptr<ItemLiveData_New>& LiveData);
    void ClickSetClimaxMaterItem(const std::shared_ptr<ItemLiveData_New>& LiveData);
    void ClickClimaxTry();
    void ConfirmClimaxTry(bool confirm, bool bCheck); // bCheck: the player doesn't want to be asked again

    Ref<Dropdown> _Dropdown_RelicEffect;
    Ref<SceneObject> _Dropdown_Badge, _BotCon, Obj_Price;
    Ref<Text> Text_Title, Text_CurrentEff;
    Ref<ItemIcon_New> Material, Power;
    Ref<Text> Text_MaterialTitle, Text_MaterialCnt, Text_PowerTitle, Text_PowerCnt, Text_Dia;
    Ref<Text> Text_BtnRestore, Text_BtnAutoRestore, Text_SuccessPercent, _Text_NeedItemTitle, Text_DrawsAgain;
    Ref<Image> OpenBtn, AutoOpenBtn;
    Ref<SceneObject> PercentageButton, CloseButton, EffectListCon;
    Ref<ScrollView> _Scroll;
    Ref<Text> Text_CollectionTitle, Text_TotalEff, Text_CompleteEff, Text_HowToRestore;
    Ref<SceneObject> Obj_Complete, _ClimaxEffectCon, _ClimaxCon, _ButtonCon, _Obj_Skip;
    Ref<Text> _Text_ClimaxTitle, _Text_ClimaxEff, _Text_ClimaxBtn;

    const char* ReasonAgainst() const; // the key of a text that says why the part can't be restored; null if it can
    bool IsRestored() const { return Option() > 0; }
    bool CanPay() const; // whether the player can pay for a try

    Enum_RelicCondition currentBtnCondition; // what the buttons showed last, see FindCondition
    const _TextData_RelicPartsInfo* currentPart = nullptr;
    int PartIdx() const;        // the number of the part; 0: none is chosen
    int ChosenMaterial() const; // the item with which the part is restored; 0: it takes none
    // The place of the chosen material in the part's list for restoring, and in its list for a climax.
    int SelectedID = 0, climaxMaterial = 0;
    enum_RelicClimaxDropBox _enum_DropBox; // whether the drop-down offers the climax

    RelicPartsInfoCon();

protected:
    void Created() override;
    void Disabled() override;

private:
    List<View> Offered() const; // in the order of the drop-down's entries
    View Shown() const;         // what the drop-down stands at
    void ChoosePart(int partIdx, View view);
    bool HasClimax() const; // whether the relic of this part has a climax
    void ShowTotals(bool on);
    void SetText(); // shows what the part can give
    void SetClimaxText();
    void SetEachRelicEff();                         // fills the view Effects
    void ShowClimaxReward(const RelicStats& gives); // adds what the relic gives if each part has its climax
    void SetItem(int iSelectedIndex);
    void SetClimaxItem(int iSelectedIndex);
    void ShowMaterial(const List<RelicMaterialData>& materials, int chosen, int needed, int energy, const char* title);
    void SetButton();
    void NameButtons(); // writes on the buttons what a press does
    // The outcome of the relic's part at this place, from 1; 0: that part isn't restored.
    int OutcomeAt(int place) const;
    int Option() const;                     // the outcome of the shown part; 0: it isn't restored
    bool HasLastOutcome() const;            // the last of the table: no further try then, even if all are equally good
    bool IsItsTurn() const;                 // the part before this one is restored, or there is none
    bool _isAutoActivating() const;         // an automatic run is on
    const char* ReasonAgainstRelic() const; // as ReasonAgainst, but what holds for all parts of the relic
    Enum_RelicCondition FindCondition() const;   // whether the chosen part can be restored now
    bool CheckCollectionAble(int itemIdx) const; // whether the player has enough of this material
    void ShowDiamonds();                         // how many a try takes
    bool HasDiamonds() const;
    void ShowRestoreChances();
    void ShowClimaxChance(); // that the try succeeds
    void ListClimaxStats();  // those that it can bring, each with its chance
    static int PlaceOf(const List<RelicMaterialData>& materials, int item); // 0 if the part doesn't take this item
    // This place, or the first one if the list is shorter or its first material can't be replaced.
    static int Choosable(const List<RelicMaterialData>& materials, int place);
    void TryClimax();
    bool _bClimaxTryDelay() const; // the result of the last try is still to come
    void MarkOpenList(const Ref<SceneObject>& list);
};
