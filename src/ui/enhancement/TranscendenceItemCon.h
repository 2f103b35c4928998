// The workbench of the transcendence window: what a recipe makes, what it costs, and the three items that it takes. The
// player fills them from the picker; a bar runs for three seconds, in which all can be called off, before the server is
// asked.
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

// The material, with how many there are and how many it takes.
class TranscendenceMaterialCon : public Component {
public:
    void SetMaterialInfo(int MaterialIndex, int MaterialCount);
    bool IsPossible() const { return _IsPossible; } // there is enough of it

    Ref<ItemIcon_New> _TranscendenceMaterialIcon;
    Ref<Text> _TranscendenceMaterialName, _TranscendenceMaterialCount;

    TranscendenceMaterialCon() : Component(Steps::None) {}

private:
    bool _IsPossible = false;
};

// One of the three items.
class TranscendenceMaterialItemCon : public Component {
public:
    void SetItem(int Index, int step); // empty, for that item or one like it, from that step on
    void SelectItemUnique(const std::shared_ptr<ItemLiveData_New>& item);
    enum class Offer { Nothing, Alternative, NamedItem }; // the best that the player has for it
    void SetButton(Offer offer);
    void SelectItem(); // lets the player pick one

    Ref<ItemIcon_New> _TranscendenceMaterialIcon;
    Ref<Text> _TranscendenceMaterialName, _TranscendenceMaterialCount;
    Ref<Image> _ButtonImage;
    uint64_t _ItemUnique = 0; // 0 while it is empty

    TranscendenceMaterialItemCon() : Component(Steps::None) {}
};

class TranscendenceItemCon : public Component {
public:
    using Recipe = _TextData_TranscendenceItemInfo;

    void SetTranscendenceItem(const Recipe& recipe); // with nothing chosen for it
    void ClickItemSelect(const Ref<TranscendenceMaterialItemCon>& slot);
    void TranscendenceCheck(); // something was chosen
    void Refresh();            // the player's money or things have changed
    void ClickTranscendenceButton();
    void ClickTranscendenceCancel();
    void TranscendenceResultProcess(const SP_UPGRADE_ITEM& answer);
    void Close();

    Ref<ItemIcon_New> _TranscendenceItemIcon;
    Ref<Text> _TranscendenceItemName, _SuccessRateText, _CostText;
    Ref<TranscendenceMaterialCon> _TranscendenceMaterialCon;
    List<Ref<TranscendenceMaterialItemCon>> _TranscendenceMaterialItemCon; // the main item, and the two given up
    Ref<Image> _TranscendenceButton;
    Ref<SceneObject> _MakeDelayLock, _MakeDelayCon; // cover the window while it runs
    Ref<Image> _MakeProgressBar;
    Ref<SceneObject> _MakeReadyEff, _MakeReadyEnergyEff, _MakeSuccessEff, _MakeFailEff;
    const Recipe* _TranscendenceItemInfo = nullptr;

    TranscendenceItemCon() : Component(Steps::None) {}

private:
    TranscendenceMaterialItemCon::Offer OfferFor(int slot, const List<uint64_t>& chosen) const;
    std::string ReasonAgainst() const; // empty when it can begin
    List<uint64_t> Chosen() const;
    void ClearSlots(bool alsoMain);
    void HideEffects();
    Routine Transcendence();
    Routine TranscendenceResultCo(int result, uint64_t main, uint64_t made);

    enum Outcome { Failed = -1, Made = 0 }; // any other answer is the number of a refusal

    const Recipe* tried = nullptr; // of the attempt under way
    std::string losses;            // what it costs the two given up when it fails, a line each
    RunningRoutine making, showing;
};
