// The chosen part of a relic. A drop-down chooses what is shown: restoring it, its climax, or what the whole relic
// gives.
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
enum class Enum_RelicCondition : int32_t;
enum class enum_RelicClimaxDropBox : int32_t;

class RelicPartsInfoCon : public Component {
public:
    void Close();
    void SelectRelicInfo(int partIdx, bool isAutoActivating); // true: a run is on, which its button stops
    void SelectRelicClimaxInfo(int partIdx);
    void SetDropBoxList(enum_RelicClimaxDropBox enum_Drop);
    void SetDropBoxValue(); // to its last entry: what the whole relic gives
    void ClickEffectDropBox();
    void UpdateClimaxDropDoownBadge();

    void PercentageButtonClick(); // the chances
    void CloseButtonClick();
    void MiniInvenOpen(); // the player picks a material
    void ClickSetMaterItem(const std::shared_ptr<ItemLiveData_New>& LiveData);
    void ClickSetClimaxMaterItem(const std::shared_ptr<ItemLiveData_New>& LiveData);
    void ClickClimaxTry();
    void ConfirmClimaxTry(bool confirm, bool bCheck); // the answer; bCheck: don't ask again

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

    const char* ReasonAgainst() const; // restoring the part: the key of a text, or null

    Enum_RelicCondition currentBtnCondition; // what the buttons of the window may do
    int Option = -1;                         // the outcome that the part has, -1: none
    int StatCount = 0;
    const _TextData_RelicPartsInfo* currentPart = nullptr;
    int PartIdx() const;           // its index; 0 without one
    int SelectedID = 0;            // the chosen one of the part's materials
    bool _bClimaxTryDelay = false; // an answer is under way
    enum_RelicClimaxDropBox _enum_DropBox;

    RelicPartsInfoCon();

protected:
    void Created() override;
    void Disabled() override;

private:
    enum View { Restore, Climax, Effects };
    View Shown() const;
    bool HasClimax() const; // the relic of the part
    void ShowTotals(bool on);
    void SetText(); // what the part can give
    void SetClimaxText();
    void SetEachRelicEff();  // what its relic gives
    void ShowClimaxReward(); // what it gives besides once each part has a climax
    void SetItem(int iSelectedIndex);
    void SetClimaxItem(int iSelectedIndex);
    void ShowMaterial(const List<RelicMaterialData>& materials, int needed, int energy, const char* title);
    void SetButton(bool isAutoActivating);
    void NameButtons();             // what a press does with the part
    int OutcomeAt(int place) const; // of the part at that place of its relic, from 1; 0 while it isn't restored
    bool IsAtItsBest() const;       // the part: nothing is left to restore
    Enum_RelicCondition FindCondition(bool isAutoActivating) const;
    bool CheckCollectionAble(int itemIdx) const; // one stack of it is enough
    bool HasDiamonds() const;
    bool CanPay() const;
    void ShowRestoreChances();
    void ShowClimaxChance();  // of the try
    void ShowClimaxChances(); // of what it brings, too
    void Pick(const List<RelicMaterialData>& materials, const ItemLiveData_New& item);
    void TryClimax();
    void MarkOpenList(const Ref<SceneObject>& list);

    bool _isAutoActivating = false; // a run through the parts, or on this one, has shown it
};
