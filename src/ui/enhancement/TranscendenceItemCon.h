// The right part of the transcendence window: what the chosen recipe makes, its price, and the slots for its three
// items. The player fills the slots from a small window. After he starts, a bar runs for a while, in which he can
// cancel; then the server is asked.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Forward.h"

class Image;
class ItemIcon_New;
class ItemLiveData_New;
class Text;
class TranscendenceItemCon;
class _TextData_TranscendenceItemInfo;

// The recipe's material, with the number that the player has and the number that the recipe needs.
class TranscendenceMaterialCon : public Component {
public:
    void SetMaterialInfo(int MaterialIndex, int MaterialCount);
    bool IsPossible() const { return _IsPossible; } // the player has enough of the material
    void SetEmpty();                                // shows no material

    Ref<ItemIcon_New> _TranscendenceMaterialIcon;
    Ref<Text> _TranscendenceMaterialName, _TranscendenceMaterialCount;

    TranscendenceMaterialCon() : Component(Steps::None) {}

private:
    bool _IsPossible = false;
};

// A slot for one of the three items.
class TranscendenceMaterialItemCon : public Component {
public:
    void SetItem(int Index, int step); // empties the slot; it shows that item with that step as an example
    void SelectItemUnique(const std::shared_ptr<ItemLiveData_New>& item);
    enum class Offer { Nothing, Alternative, NamedItem }; // the best item that the player has for the slot
    void SetButton(Offer offer);
    void SelectItem(); // opens a window in which the player chooses an item
    void SetEmpty();   // shows nothing, and can't be pressed

    Ref<ItemIcon_New> _TranscendenceMaterialIcon;
    Ref<Text> _TranscendenceMaterialName, _TranscendenceMaterialCount;
    Ref<Image> _ButtonImage;
    uint64_t _ItemUnique = 0; // the chosen item; 0 while the slot is empty

    TranscendenceMaterialItemCon() : Component(Steps::None) {}

private:
    void ShowCount(); // "1 / 1" once an item is chosen
};

class TranscendenceItemCon : public Component {
public:
    using Recipe = _TextData_TranscendenceItemInfo;
    // How long the bar runs, and how long the answer's effect is seen before the result is told.
    static constexpr float BarSeconds = 3, EffectSeconds = 1.4f;

    void SetTranscendenceItem(const Recipe& recipe); // shows the recipe, with empty slots
    void ClickItemSelect(const Ref<TranscendenceMaterialItemCon>& slot);
    void TranscendenceCheck(); // called when the player has chosen an item
    void Refresh();            // called when the player's money or items have changed
    void ClickTranscendenceButton();
    void ClickTranscendenceCancel();
    void TranscendenceResultProcess(const SP_UPGRADE_ITEM& answer);
    void Close();

    Ref<ItemIcon_New> _TranscendenceItemIcon;
    Ref<Text> _TranscendenceItemName, _SuccessRateText, _CostText;
    Ref<TranscendenceMaterialCon> _TranscendenceMaterialCon;
    // The slot of the main item, then the slots of the two others.
    List<Ref<TranscendenceMaterialItemCon>> _TranscendenceMaterialItemCon;
    Ref<Image> _TranscendenceButton;
    Ref<SceneObject> _MakeDelayLock, _MakeDelayCon; // cover the window while the bar runs
    Ref<Image> _MakeProgressBar;
    Ref<SceneObject> _MakeReadyEff, _MakeReadyEnergyEff, _MakeSuccessEff, _MakeFailEff;
    const Recipe* _TranscendenceItemInfo = nullptr;

    TranscendenceItemCon() : Component(Steps::None) {}

private:
    TranscendenceMaterialItemCon::Offer OfferFor(int slot, const List<uint64_t>& chosen) const;
    std::string ReasonAgainst() const; // why the player can't start; empty when he can
    List<uint64_t> Chosen() const;
    void ClearSlots(bool alsoMain);
    void HideEffects();
    Routine Make();
    Routine TranscendenceResultCo(int result, uint64_t main, uint64_t made);

    const Recipe* tried = nullptr; // the recipe of the running attempt
    std::string losses; // which steps the two lesser items lose when the attempt fails, one line for each item
    RunningRoutine making, showing;
};
