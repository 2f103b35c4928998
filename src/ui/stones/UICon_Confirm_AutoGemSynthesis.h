// Joins gems automatically, pass after pass, if the player has switched that on.
#pragma once

#include "game/Settings.h"
#include "ui/framework/UICon.h"

#include <span>

class CanvasGroup;
class Image;
class Text;

class UICon_Confirm_AutoGemSynthesis : public UICon {
public:
    // The switches are kept in the settings: one for everything, in place of rank 0 (Master), and one for each rank
    // from 1 to MAX_RANK. Higher ranks are never used up.
    static constexpr int Master = 0, MAX_RANK = Settings::BestGemJoinedAlone;
    static bool GetActive(int rank);
    static void SetActive(int rank, bool active);
    static bool GetOptionActive() { return GetActive(Master); } // the player wants gems to be joined automatically

    // --- The run (UICon_Confirm_AutoGemSynthesis_Run.cpp). It begins after a draw of gems. Then each list of gems from
    // the server begins a pass, until nothing is left to join or a pass fails. What all passes have made is shown once,
    // when the draw closes.
    static void BeginAfterDraw();
    static void TryAutoSynthesis(); // a list of gems has come: begins a pass if it is time for one, or ends the run
    static void End();
    static void HandleResult(std::span<const int> gems); // gems: the rows of what a pass has made; 0 in empty places
    static void FlushResult();                           // shows what all passes have made, and of what
    static std::string PricesText();                     // the price for each rank that is switched on
    static constexpr const char* AutoConfirm = "AutoConfirm"; // names the question before a draw, which can be silenced

    // --- The choices, as a part of the settings
    void Open() override;
    void RefreshUI();
    void OnClickAutoSettingButton(int rank);
    void OnClickAutoActive(bool value);

    Ref<Image> Button_On, Button_Off;
    Ref<CanvasGroup> _CanvasGroup;                // holds the boxes for the ranks
    List<Ref<SceneObject>> Objs_AutoSettingGrade; // the ticks in those boxes
    Ref<Text> Text_Note, Text_NoGrade;            // the second one is shown while it is on, but no rank is ticked
};
