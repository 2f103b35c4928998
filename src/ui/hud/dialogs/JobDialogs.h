// Dialogs in which the player chooses a class during a quest. The caller sends the choice to the server.
#pragma once

#include "engine/Callback.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/Routine.h"
#include "ui/framework/DialogWindow.h"

class Image;
class Text;

constexpr int NoChoice = -1;
// SelectedNum is the place of the choice, from 0, or NoChoice.
using Dele_UICon_ConfirmWin_SelectJob = Callback<void(bool Confirm, int SelectedNum)>;

// Up to four portraits. The chosen one lights up while the others fade.
class UICon_ConfirmWin_SelectJob : public DialogWindow {
public:
    void Set(Dele_UICon_ConfirmWin_SelectJob Dele_To_Return) { _Dele_To_Return = std::move(Dele_To_Return); }
    void Open() override;
    void Close() override;
    void ClickCharacter(int index);
    void ClickConfirm(bool IsOn); // false: the player doesn't choose any

    int SeletedItem = NoChoice; // the place of the chosen portrait, from 0
    List<Ref<Image>> _Image_Character;
    Ref<Image> Button_Choose;
    List<Ref<Text>> _Text_Character_Name;
    List<Ref<SceneObject>> _TR_Target; // what the frame of the chosen portrait is laid on
    // A portrait lights up, or fades, by UpT each OnOffTimer seconds.
    float OnOffTimer = 0.02f, UpT = 0.02f;
    Color UnSeletedColor{0.8f, 0.8f, 0.8f, 1}, SeletedColor = Color::White;

private:
    Routine ColorChange(bool IsOn, int index); // lights a portrait up, or lets it fade
    void ShowLight(int index);                 // gives the portrait and its name the colours for its light
    void StopFades();
    List<float> light;                         // of each portrait: 0 as one of the others, 1 as the chosen one
    List<RunningRoutine> _Ie_Arr_Image_Change; // the fade of each portrait, while it runs
    Dele_UICon_ConfirmWin_SelectJob _Dele_To_Return;
};

// The two ways of the third class change, each with its explanation. A second question asks whether the player is sure.
class UICon_ConfirmWin_Low_3st_JobSelect : public DialogWindow {
public:
    void Set(Dele_UICon_ConfirmWin_SelectJob Dele_To_Return) { _Dele_To_Return = std::move(Dele_To_Return); }
    void Open() override;
    void Close() override;
    // The player chooses a way, 0 that of heaven or 1 that of ghosts, and is asked whether he is sure.
    void ClickWarp(int index);
    void ClickCharacter(int index) { ClickWarp(index); } // a picture does the same as the button below it
    void ClickConfirm(bool IsOn, int i32SelectIndex);    // his answer; no leaves the dialog open

    Ref<Text> _Text_Chensin_Explain, _Text_ghost_Explain;
    Ref<Image> _Image_Cheonshin_Man, _Image_Cheonshin_WoMan, _Image_Ghishin_Man, _Image_Ghinshin_WoMan;
    Ref<Image> _Image_Chenshin_Bg, _Image_ghost_Bg;

protected:
    // The large pictures are loaded only while the dialog is shown.
    void Enabled() override { ShowPictures(true); }
    void Disabled() override { ShowPictures(false); }

private:
    void Init();
    void ShowPictures(bool on);
    bool bInit = false;
    Dele_UICon_ConfirmWin_SelectJob _Dele_To_Return;
};
