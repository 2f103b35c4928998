// The panel beside the picture of a relic. It is about the part that the player has chosen there, and a drop-down
// switches between three views:
//
// - Restore: what the part can give, and what a try to restore it costs. A successful try brings one of up to three
//   outcomes, each with stats of its own. A restored part can be restored again for another outcome.
// - Climax: a further stat for the part, once all parts have their best outcome. Some relics have no climax.
// - Effects: what the whole relic gives.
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

// Which views the drop-down offers.
enum class enum_RelicClimaxDropBox : int32_t {
    All = 0,
    NoneClimax = 1 // all but Climax
};

// What the buttons of the view Restore can do.
enum class Enum_RelicCondition : int32_t {
    NeedMoreCash = 0,         // nothing, since the player can't pay for a try
    Completed = 1,            // nothing, since the part has its last outcome
    Unopened = 2,             // nothing, since the part before it isn't restored yet
    RestorePossible = 3,      // restore the part again
    Possible = 4,             // restore the part for the first time
    AutoRestoreActivating = 5 // stop the automatic run
};

class RelicPartsInfoCon : public Component {
public:
    // --- What is shown
    enum View { Restore, Climax, Effects };
    void SetDropBoxList(enum_RelicClimaxDropBox enum_Drop); // fills the drop-down for another relic
    // Chooses this part, and shows how to restore it. If the player is looking at climaxes, he sees that of this part.
    void SelectRelicInfo(int partIdx);
    void SelectRelicClimaxInfo(int partIdx); // chooses this part, and shows its climax
    void SetDropBoxValue(View view);         // switches to this view
    void ClickEffectDropBox();               // shows the view at which the drop-down stands
    void UpdateClimaxDropDoownBadge();       // shows the red dot if the part has no climax yet and can get one
    void ShowMeans();                        // the bag or the money has changed: shows whether the player can pay now
    void Close();
    const _TextData_RelicPartsInfo* currentPart = nullptr; // the chosen part; null until one was chosen

    // --- Restoring the chosen part, which the window does
    const char* ReasonAgainst() const; // the key of a text that says why it can't be restored; null if it can
    bool IsRestored() const { return Option() > 0; }
    bool CanPay() const;        // whether the player has all that a try takes
    int ChosenMaterial() const; // the item that a try takes; 0: it takes none
    Enum_RelicCondition currentBtnCondition = Enum_RelicCondition::Unopened; // what the buttons showed last

    // --- Buttons
    void PercentageButtonClick(); // shows the chances in place of what the part gives
    void CloseButtonClick();      // hides them again
    void MiniInvenOpen();         // lets the player choose a material
    void ClickClimaxTry();

    Ref<Dropdown> _Dropdown_RelicEffect;
    Ref<SceneObject> _Dropdown_Badge, _BotCon;
    Ref<Text> Text_Title, Text_CurrentEff;
    Ref<ItemIcon_New> Material, Power;
    Ref<Text> Text_MaterialTitle, Text_MaterialCnt, Text_PowerTitle, Text_PowerCnt, Text_Dia;
    Ref<Text> Text_BtnRestore, Text_BtnAutoRestore, Text_SuccessPercent, _Text_NeedItemTitle, Text_DrawsAgain;
    Ref<Image> OpenBtn, AutoOpenBtn;
    // Free places beside the buttons that restore a part and let it blossom. Those stand elsewhere when they do it
    // again, so that a second press doesn't replace the new effect.
    enum Step { Restoring, Blossoming };
    List<Ref<SceneObject>> Space_Again, Space_First;
    Ref<SceneObject> PercentageButton, CloseButton, EffectListCon;
    Ref<ScrollView> _Scroll;
    Ref<Text> Text_CollectionTitle, Text_TotalEff, Text_CompleteEff, Text_HowToRestore;
    Ref<SceneObject> Obj_Complete, _ClimaxEffectCon, _ClimaxCon, _ButtonCon, _Obj_Skip;
    Ref<Text> _Text_ClimaxTitle, _Text_ClimaxEff, _Text_ClimaxBtn;

    RelicPartsInfoCon() : Component(Steps::None) {}

protected:
    void Created() override;
    void Disabled() override;

private:
    void PlaceButton(Step step, bool isAgain);
    List<View> Offered() const; // in the order of the drop-down's entries
    View Shown() const;
    void ChoosePart(int partIdx, View view);
    int PartIdx() const;                             // the number of the chosen part; 0: none is chosen
    void ShowTotals(bool on);                        // shows the labels of the view Effects, or those of the other two
    void MarkOpenList(const Ref<SceneObject>& list); // repeats the red dot in the open drop-down, beside Climax
    enum_RelicClimaxDropBox _enum_DropBox = enum_RelicClimaxDropBox::All;

    // --- The view Restore
    void SetText();            // lists the outcomes, and lights the one that the part has
    void ShowRestoreChances(); // lists how likely each outcome is
    void SetButton();          // shows what the buttons can do now
    void NameButtons();        // says on them whether the part is restored for the first time or again
    Enum_RelicCondition FindCondition() const;
    int Option() const;             // the outcome of the chosen part, from 1; 0: it isn't restored
    int OutcomeAt(int place) const; // the same for the part at this place of the relic; places count from 1
    bool HasLastOutcome() const;    // such a part can't be restored again, even if all its outcomes are equally good
    bool IsItsTurn() const;         // whether the part before it is restored, if there is one
    bool _isAutoActivating() const; // whether an automatic run is on

    // --- The view Climax
    bool HasClimax() const;                           // whether the relic has one
    void SetClimaxText();                             // shows the stat that the part's climax gives
    void ShowClimaxChance();                          // how likely a try succeeds
    void ListClimaxStats();                           // lists the stats that it can bring, each with its chance
    void ConfirmClimaxTry(bool confirm, bool bCheck); // bCheck: the player doesn't want to be asked again
    void TryClimax();
    bool _bClimaxTryDelay() const; // whether the result of the last try is still to come

    // --- The view Effects
    void SetEachRelicEff();
    void ShowClimaxReward(const RelicStats& gives); // what the relic gives once all its parts have a climax

    // --- What a try takes. The part has a list of materials for restoring and one for a climax. The player chooses one
    // material of each, by its place in the list.
    int SelectedID = 0, climaxMaterial = 0;
    void SetItem(int iSelectedIndex); // chooses the material for restoring, and shows all that a try takes
    void SetClimaxItem(int iSelectedIndex);
    void ClickSetMaterItem(const std::shared_ptr<ItemLiveData_New>& LiveData); // the player has picked it in his bag
    void ClickSetClimaxMaterItem(const std::shared_ptr<ItemLiveData_New>& LiveData);
    void ShowMaterial(const List<RelicMaterialData>& materials, int chosen, int needed, int energy, const char* title);
    static int PlaceOf(const List<RelicMaterialData>& materials, int item); // 0 if the part doesn't take this item
    // This place, or the first one if the list is shorter or its first material can't be replaced.
    static int Choosable(const List<RelicMaterialData>& materials, int place);
    bool CheckCollectionAble(int itemIdx) const; // whether the player has enough of this item to restore the part
    void ShowDiamonds();                         // how many it takes to restore the part again
    bool HasDiamonds() const;
};
