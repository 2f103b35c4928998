// What the windows of guardians and of transforms share: the talismans at the top, the main tabs, and a check box.
// Ticked, it hides the summoned guardian or the transformed look on the player's own screen. The derived classes say
// which pages their tabs open, and what each page shows: Ways::Pages.
#pragma once

#include "ui/draws/ShowsRedraws.h"
#include "ui/framework/UICon.h"

class Button;
class Control_AppearanceCon;
class PC;
class RedrawPanel;
class SpiritCollection;
class SpiritInfo;
class SpiritSynthesis;
class Text;
enum class RewardType : int32_t;
struct SettingField;

class SpiritWindow : public UICon, public ShowsRedraws {
public:
    // What the open tab shows. The two windows number their tabs differently. Appearance opens no panel and
    // has no button in our layouts, since looks are chosen on the page Info; a list that is filled there has only what
    // the player can wear.
    enum class Page { Info, Synthesis, Collection, Appearance, Redraw, None };
    Page CurrentPage() const { return PageOf(MainTab).Is; }
    virtual SpiritInfo& Info() const = 0;
    virtual SpiritSynthesis& Synthesis() const = 0;
    virtual SpiritCollection& Collection() const = 0;
    virtual RedrawPanel& Redraws() const = 0;

    void Open() override;
    virtual void ClickMainTab(int tab); // tab: a SuhoUITab or a TransformUITab
    // The guide has opened this tab: its button can't be pressed until another tab is opened.
    void CheckButton(int index);
    void RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> info) override;
    void UpdateContentsPower();
    void ShowHeld(); // shows how many talismans and points the player has

    // --- The check box. The server is told when the window closes
    void ClickSuhoSettingCheck();
    bool bChange() const; // the box is ticked
    void ApplySwitch();   // ticks the box as the player's settings say, and shows or hides the look accordingly
    // Asks the server which draws wait to be kept. It doesn't tell of them by itself, so each change of the settings,
    // such as by the box, is an occasion to ask again.
    void AskForDraws();

    Ref<Text> Text_BujeokCnt, _Text_AwakenPoint;
    Ref<Text> Text_Power;
    List<Ref<Text>> Text_MainTab;
    List<Ref<Button>> Button_MainTab;
    List<Ref<SceneObject>> image_SelectedMainTab;
    Ref<SceneObject> _obj_Badge_Combine, _obj_Badge_Redraw; // red dots on the tabs
    Ref<SceneObject> InnerCon;
    Ref<SceneObject> _obj_SettingCheck;
    Ref<Control_AppearanceCon> AppearanceCon;
    int MainTab = 0; // the open tab

protected:
    // Info has the grades, the list, and the details of the chosen one; Look is his figure.
    enum class Panel { Info, Look, Synthesis, Collection, Redraw };
    // What a tab opens. Whatever else is open closes.
    struct PageKind {
        int Tab = 0;
        Page Is = Page::None;
        List<Panel> Panels = {}; // they open in this order
        bool HasList = false;    // the list of Info; other panels take its place
        bool HasDetails = false; // of the chosen one, and below the list its filter
        int Label = Tab;         // the number of the tab's label and mark
    };
    struct Ways {
        enum_UICon Kind;
        int Talisman; // the item that is the talisman
        int Power;    // a PowerOf
        const SettingField& Switch;
        bool PC::*Shows;           // the field of the own character that the box switches off
        int Redraws;               // a ConfirmType
        List<RewardType> Failures; // the server is asked how often these have failed
        List<PageKind> Pages;      // tabs that aren't here open nothing
    };
    explicit SpiritWindow(Ways ways) : ways(std::move(ways)) {}

    void UpdateBadge();                               // refreshes the red dots of the tabs
    virtual void AllOff();                            // closes all panels
    virtual void ShowSides(const PageKind& page) = 0; // the list and the details, as far as the page has them
    virtual void Redress(PC& own) = 0; // the box has changed: shows the character or guardian accordingly
    void ResetButton();
    void TellPowerChange(); // see BaseScreenUI::TellPartOfPower
    void EndClosing();

private:
    const PageKind& PageOf(int tab) const;
    void OpenPanel(Panel panel);
    int64_t Power() const; // what guardians or transforms add to the player's power

    const Ways ways;
    int64_t currentPower = 0; // the power when the window was opened
};
