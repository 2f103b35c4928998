// What the relics give, and what a relic or a part of one would give and cost. It restores parts.
#pragma once

#include "engine/Component.h"
#include "engine/ui/PointerHandlers.h"
#include "ui/older/OwnRequests.h"

class Image;
class ItemIcon_New;
class Text;
class _TextData_RelicPartsInfo;
struct RelicMaterialData;

// Shows the chances of a part while it is held down.
class RelicRestorePercentage : public Component, public PointerDownHandler, public PointerUpHandler {
public:
    void SetPercentInfo(const _TextData_RelicPartsInfo* _RelicPartsInfo); // none without a part
    void OnPointerDown(PointerData&) override { Open(); }
    void OnPointerUp(PointerData&) override { Close(); }

    Ref<Text> PercentageText;
    Ref<SceneObject> Back; // of the chances; what is always seen is only a line

    RelicRestorePercentage() : Component(Steps::None) {}

private:
    void Open();
    void Close();
    void Show(const std::string& text, Vector2 size);
    const _TextData_RelicPartsInfo* RelicPartsInfo = nullptr;
    bool bRestore = false; // the part can still be restored; otherwise there are no chances to show, and it hides
};

class RelicRestoreEffectCon : public Component {
public:
    void SetStat(); // all relics together
    void SetRelic(int _RelicIndex);
    void SetRelicParts(int _RelicPartsIndex);
    void PercentageButtonClick();
    void CloseButtonClick();
    void ClickRelicOpenButton(); // restores the first part of the relic
    void ClickRestoreButton();
    void RestoreSkipButtonClick(); // restores without a question, or with one again
    void ShowAnswer(int part);

    Ref<Text> TitleText, EffectText, MaterialTitleText, MaterialText, DefaultMaterialText, RelicStatText, ComplateText;
    Ref<Text> Text_Dia; // what restoring again costs besides
    Ref<SceneObject> RelicInfoContents, RelicStatContents, MaterialObject, PercentageButton, CloseButton;
    Ref<SceneObject> RestoreSkip, RestoreSkipButton; // the switch, and its mark while it is on
    Ref<ItemIcon_New> MaterialIcon;
    Ref<Image> ComplateBar, ReicOpenButton, RestoreButton, RestoreBackButton;
    Ref<RelicRestorePercentage> RestorePercentage;
    OwnRequests Asked;

    RelicRestoreEffectCon() : Component(Steps::None) {}

protected:
    void Enabled() override { SetRestoreSkip(false); }

private:
    void SetEffectText(const _TextData_RelicPartsInfo& part);
    void ShowPrice(const _TextData_RelicPartsInfo& part);
    void ShowButtons(const Ref<Image>& button, const char* whyNot); // the key of a text, null when it can be pressed
    void SetRestoreSkip(bool _bRestoreSkip);
    void Ask(const std::string& question, int part);
    void Restore(int part);

    int RelicPartsIndex = 0, RelicIndex = 0; // the part or the relic that is shown; neither for all together
    bool bRestoreSkip = false;
};
