// The panel beside the board of relics: what all relics give, or what the chosen relic or part gives and costs. Its
// buttons restore parts.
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
    // null: no part is chosen. Without a part that can still be restored it hides, since there are no chances to show.
    void SetPercentInfo(const _TextData_RelicPartsInfo* _RelicPartsInfo);
    void OnPointerDown(PointerData&) override { Open(); }
    void OnPointerUp(PointerData&) override { Close(); }

    Ref<Text> PercentageText;
    Ref<SceneObject> Back; // behind the chances; hidden while only the short line is shown

    RelicRestorePercentage() : Component(Steps::None) {}

private:
    void Open();
    void Close();
    void Show(const std::string& text, Vector2 size);
    const _TextData_RelicPartsInfo* RelicPartsInfo = nullptr; // null while it is hidden
};

class RelicRestoreEffectCon : public Component {
public:
    void SetStat();                           // shows what all relics give together
    void SetRelic(int _RelicIndex);           // shows a whole relic
    void SetRelicParts(int _RelicPartsIndex); // shows a part
    void ShowTerms(); // what restoring costs now, and whether the player can pay it; nothing while all are shown
    void PercentageButtonClick();  // lists the chances in place of what the part gives
    void CloseButtonClick();       // shows again what the part gives
    void ClickRelicOpenButton();   // restores the relic's first part
    void ClickRestoreButton();     // restores the part that is shown
    void RestoreSkipButtonClick(); // switches the question before restoring off or on
    void ShowAnswer(int part);     // the server has answered about this part: draws what is shown anew
    void TestRelicRestore();       // gives the shown part a chance outcome, in this client only

    Ref<Text> TitleText, EffectText, MaterialTitleText, MaterialText, DefaultMaterialText, RelicStatText, ComplateText;
    Ref<Text> Text_Dia; // the diamonds that restoring again costs
    Ref<SceneObject> RelicInfoContents, RelicStatContents, MaterialObject, PercentageButton, CloseButton;
    Ref<SceneObject> RestoreSkip, RestoreSkipButton; // the switch, and the mark on it while questions are off
    Ref<ItemIcon_New> MaterialIcon;
    Ref<Image> ComplateBar, ReicOpenButton, RestoreButton, RestoreBackButton;
    Ref<RelicRestorePercentage> RestorePercentage;
    OwnRequests Asked; // the requests of this panel, whose answers RelicRegistCon takes

    RelicRestoreEffectCon() : Component(Steps::None) {}

protected:
    void Enabled() override { SetRestoreSkip(false); }

private:
    void SetEffectText(const _TextData_RelicPartsInfo& part);
    void ShowPrice(const _TextData_RelicPartsInfo& part);
    void ButtonOff(); // hides the three buttons that restore, of which at most one is shown
    // whyNot: tells why the button can't be pressed; empty if it can
    void ShowButton(const Ref<Image>& button, const std::string& whyNot);
    void SetRestoreSkip(bool _bRestoreSkip);
    void Ask(const std::string& question, int part); // restores the part if the player agrees
    void Restore(int part);

    // the part or the relic that is shown; both are 0 while all relics are shown
    int RelicPartsIndex = 0, RelicIndex = 0;
    bool ShowsAll() const { return RelicPartsIndex == 0 && RelicIndex == 0; }
    bool bRestoreSkip = false;
};
