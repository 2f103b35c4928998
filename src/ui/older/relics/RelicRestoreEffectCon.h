// What the relics give, and what a part of one would give and cost.
#pragma once

#include "engine/Component.h"

class Image;
class Text;
class _TextData_RelicPartsInfo;

class RelicRestoreEffectCon : public Component {
public:
    void SetStat(); // all relics together
    void SetRelic(int _RelicIndex);
    void SetRelicParts(int _RelicPartsIndex);
    void PercentageButtonClick();
    void CloseButtonClick();
    void ClickRestoreButton();

    Ref<Text> TitleText, EffectText, MaterialTitleText, MaterialText, DefaultMaterialText, RelicStatText, ComplateText;
    Ref<SceneObject> RelicInfoContents, RelicStatContents, MaterialObject, PercentageButton, CloseButton;
    Ref<Image> ComplateBar, RestoreButton;

    RelicRestoreEffectCon() : Component(Steps::None) {}

private:
    void SetEffectText(const _TextData_RelicPartsInfo& part);
    void Restore(int part);
    void ShowAnswer(int part);
    void TellGains(int part, bool isAgain);

    int RelicPartsIndex = 0;
};
