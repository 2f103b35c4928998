// What the windows of guardians and of transforms share: the head with the talismans, the main tabs, and the switch
// that hides what is summoned, or the transformed look, from the player's eyes. A derived one opens the panels of its
// tabs.
#pragma once

#include "ui/framework/UICon.h"

class Button;
class Control_AppearanceCon;
class SpiritInfo;
class SpiritSynthesis;
class PC;
class Text;
enum class RewardType : int32_t;
struct SettingField;

class SpiritWindow : public UICon {
public:
    // What the open tab is for; the twins number theirs differently.
    enum class Page { Info, Synthesis, Collection, Appearance, Redraw, None };
    virtual Page CurrentPage() const = 0;
    virtual SpiritInfo& Info() const = 0;
    virtual SpiritSynthesis& Synthesis() const = 0;

    void Open() override;
    virtual void EscapeClose(); // the back key closes first what lies over a page
    virtual void ClickMainTab(int tab) = 0;
    void CheckButton(int index); // that tab can't be pressed until another is chosen
    void UpdateContentsPower();
    void ShowHeld(); // talismans and points

    // --- The switch. The server hears of it when the window closes.
    void ClickSuhoSettingCheck();
    // Applies the settings word, which also comes while signing in again, and asks for the draws that wait.
    void UpdateSetting();

    Ref<Text> Text_BujeokCnt, _Text_AwakenPoint;
    Ref<Text> Text_Power;
    List<Ref<Text>> Text_MainTab;
    List<Ref<Button>> Button_MainTab;
    List<Ref<SceneObject>> image_SelectedMainTab;
    Ref<SceneObject> _obj_Badge_Combine, _obj_Badge_Redraw; // dots of the tabs
    Ref<SceneObject> InnerCon;
    Ref<SceneObject> _obj_SettingCheck;
    Ref<Control_AppearanceCon> AppearanceCon;
    int MainTab = 0;
    bool bChange = false; // the switch is on

protected:
    struct Ways {
        enum_UICon Kind;
        int Talisman; // the item
        int Power;    // PowerOf
        const SettingField& Switch;
        bool PC::*Hides;           // what the switch tells the own character
        int Redraws;               // a ConfirmType
        List<RewardType> Failures; // counts to ask for
    };
    explicit SpiritWindow(Ways ways) : ways(std::move(ways)) {}

    virtual void UpdateBadge() = 0;
    virtual void AllOff() = 0;         // closes the panels
    virtual void Redress(PC& own) = 0; // the switch has changed what the player sees of it
    void ResetButton();
    void TellPowerChange(); // since it was opened
    void EndClosing();
    int64_t Power() const;

private:
    const Ways ways;
    int64_t currentPower = 0; // when it was opened
};
