// The older window of relics: their boards by region, and offerings for the energy that restoring costs.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class RelicOblationCon;
class RelicRegistCon;
class Text;
enum class RelicMainTab : int32_t;

class RelicUIContainer : public Component {
public:
    void Open();
    void Close();
    void CallUIAllOff();
    void ClickMainTab(int tab); // RelicMainTab
    void RuleInfoButtonClick();
    void ShowEnergy();

    Ref<SceneObject> TitleContainer; // has the bar with the money while the window is open
    List<Ref<SceneObject>> Checkmark_Main;
    Ref<RelicOblationCon> OblationCon;
    Ref<RelicRegistCon> RegistCon;
    Ref<Text> RelicEnergyText;
    Ref<SceneObject> RelicRuleInfoObject;
    bool bRelicOblationTab = false; // seen since it was opened
    RelicMainTab CurMainTab;

    RelicUIContainer();

protected:
    void Enabled() override;
};

// What the system is about.
class RelicRuleInfo : public Component {
public:
    void InfoTab(int tab);
    void Close();

    List<Ref<SceneObject>> InfoCon_Tab;
    Ref<Text> InfoText;

    RelicRuleInfo() : Component(Steps::None) {}

protected:
    void Enabled() override { InfoTab(0); }
};
