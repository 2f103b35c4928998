// The eight stones. The player has two boards, a black and a white one, with a place for each of the eight directions;
// one of them counts. Spare stones can be joined to better ones.
#pragma once

#include "ui/framework/UICon.h"

class Control_EightStoneInfo_Combine;
class Control_EightStone_Result;
class Control_EightStone_Synthesis;
class Image;
class RectTransform;
class Text;

// The pages of the window of eight stones, by the numbers of its tabs. Reinforcement has neither a page nor a tab.
enum class EightStoneUITab : int32_t { Info = 0, Synthesis = 1, Reinforcement = 2, Redraw = 3, None = 4 };

class UICon_EightStone : public UICon {
public:
    void Open() override;
    void Close() override;
    void ClickMainTab(int tab);    // for the player's press: ignored while a board is filled automatically
    void _ClickMainTab(int tab);   // changes the tab in any case
    void UpdateEightStone_Badge(); // the dots of its tabs
    void AllOff();                 // hides the parts of all tabs
    void CheckButton(int index);   // the player has pressed this tab: he can't again until he chooses another one
    void ResetButton();            // makes all tabs usable
    enum ListPlace { BesideBoard, BesideJoining };
    void SetRect(ListPlace iType);     // moves the list
    void InnerConActive(bool bActive); // shows the details of a stone, or hides them
    // For the button of a board, by its picture and its label. bCheck: another board is shown, so it is dim.
    static void AlphaChange(const Ref<Image>& image, const Ref<Text>& text, bool bCheck);
    enum Sound { Equipped, Released, OtherBoard };
    void AudioSetting(Sound index); // of the board; silent while another page hides it

    EightStoneUITab Tab = EightStoneUITab::None;

    List<Ref<Button>> Button_MainTab;
    List<Ref<Text>> Text_MainTab;
    List<Ref<SceneObject>> Obj_MainTabSelected;
    Ref<SceneObject> Obj_InfoBadge, Go_EightStoneInnerCon_Info, BackImage;
    Ref<RectTransform> Rect_ListCon;
    List<Ref<SceneObject>> ListPlaces; // by ListPlace; the list lies in one of them
    Ref<Control_EightStoneInfo_Combine> ListCon;
    Ref<Control_EightStone_Result> ResultCon;
    Ref<Control_EightStone_Synthesis> SynthesisCon; // null while joining isn't offered

protected:
    void Created() override;
};
