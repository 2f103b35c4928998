// The older window of relics. One tab has their boards by region, the other one offerings, which bring the energy that
// restoring needs.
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
    void CallUIAllOff();        // called when all older windows close; keeps the red dots
    void ClickMainTab(int tab); // tab: a RelicMainTab
    void RuleInfoButtonClick(); // explains relics
    void ShowEnergy();          // shows how much energy the player has

    Ref<SceneObject> TitleContainer; // holds the bar with the player's money while this window is open
    List<Ref<SceneObject>> Checkmark_Main;
    Ref<RelicOblationCon> OblationCon;
    Ref<RelicRegistCon> RegistCon;
    Ref<Text> RelicEnergyText;
    Ref<SceneObject> RelicRuleInfoObject;
    RelicMainTab CurMainTab;

    RelicUIContainer();

protected:
    void Enabled() override;
};

// Explains relics, in pages.
class RelicRuleInfo : public Component {
public:
    void InfoTab(int tab); // tab: 0 relics, 1 tributes
    void Close();

    List<Ref<SceneObject>> InfoCon_Tab;
    Ref<Text> InfoText;

    RelicRuleInfo() : Component(Steps::None) {}

protected:
    void Enabled() override { InfoTab(0); }
};
