// Joins gems automatically, pass after pass, if the player has switched that on.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class CanvasGroup;
class Image;

class UICon_Confirm_AutoGemSynthesis : public UICon {
public:
    // The switches are kept in the settings: one for everything (Master), and one for each rank from 1 to 4. Higher
    // ranks are never used up.
    static constexpr int Master = 0;
    static bool GetActive(int rank);
    static void SetActive(int rank, bool active);
    static bool GetOptionActive() { return GetActive(Master); }
    static inline bool AutoConfirm = false; // the player doesn't want to be warned any more, until the client ends
    static inline bool AutoFlag = false;    // gems were drawn: passes follow until nothing is left to join
    static void TryAutoSynthesis();         // begins a pass, if it is switched on and none is under way
    static void HandleResult(std::span<const int> gems); // gems: what a pass has made
    static void FlushResult();                           // shows what all passes have made, and of what
    static std::string PricesText();                     // the price for each rank that is switched on

    // --- The choices, as a part of the settings
    void Open() override;
    void RefreshUI();
    void OnClickAutoSettingButton(int rank);
    void OnClickAutoActive(bool value);

    Ref<Image> Button_On, Button_Off;
    Ref<CanvasGroup> _CanvasGroup;                // holds the boxes for the ranks
    List<Ref<SceneObject>> Objs_AutoSettingGrade; // the ticks in those boxes
};
