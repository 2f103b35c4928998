// Another way to show the results of a draw, for players who have chosen it in the settings: they turn the cards
// themselves. Draws, syntheses and redraws each have a layout of cards. This panel lies in UICon_Gacha, which draws
// again and closes the window.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Animation;
class AudioSource;
class Image;
class ListItem_Gacha;
class Text;
class UICon_Gacha;
enum class SummonType : int32_t;
struct ShownDraw;

class UICon_Confirm_Gacha : public UICon {
public:
    void ConfirmGacha(const ShownDraw& draw);
    void AllOpen(); // opens all plain cards; when there are none left, the good ones
    void AnimSkip();
    void ClickReOpen();
    void ReOpen_Shop();
    void ClickClose();   // closes the whole window
    void BoxOpenCount(); // called when a card has been opened
    void ShowLarge(int index);
    const ShownDraw& Draw() const;

    // --- Called by the clips of the show before the cards
    void AnimSetting();
    void AnimBoxActive();
    void IE_AnimWait();
    void AnimReStart();                 // offers another draw, or to close the window
    void SkipButton_ActiveSet(bool on); // shows or hides the button that skips the show
    // Plays one of the sounds of cards, by its number; AudioClipLoop plays it until another one comes.
    void AudioClipSetting(int index);
    void AudioClipLoop(int index);

    Ref<Button> Btn_All, Btn_Close, Btn_ReOpen_Shop, Btn_ReOpen;
    Ref<Image> Image_AgainPrice; // the price on Btn_ReOpen
    Ref<Text> Text_AgainPrice;
    Ref<Text> Text_AgainItems;         // says which item Btn_ReOpen_Shop takes, and how many the player has
    Ref<Text> Text_Kept;               // says that another draw doesn't take these results away
    Ref<SceneObject> OpenOne, OpenAll; // the two labels of Btn_All: for one card, and for several
    Ref<SceneObject> Go_BlockingBoard, Go_ScaleControl, go_Button_Skip;
    Ref<SceneObject> SummonCon, SynthesisCon, RedrawCon;
    List<Ref<ListItem_Gacha>> SummonGachaBox, SynthesisGachaBox, RedrawBox; // the cards of a synthesis stand in pairs
    List<Ref<SceneObject>> SynthesisGacha_Parent_Parent;                    // the pairs of cards
    // The shows before the cards: first the one without a good result, then one for each grade from 3 on.
    List<Ref<SceneObject>> Beginnings;
    List<Ref<Image>> Image_Beginning; // the picture in the middle of each show

protected:
    void Created() override;

private:
    UICon_Gacha& Window() const;
    struct Layout {
        Ref<SceneObject> Box;
        List<Ref<ListItem_Gacha>>& Cards;
    };
    Layout LayoutOf(SummonType kind);
    List<Ref<ListItem_Gacha>>& Boxes(); // the cards for this draw
    void CheckSummonType();             // lays out the cards, face down
    int Beginning() const;
    Routine OpenCards();
    Routine LetOpen();
    void HoldBack(float seconds, bool canGoOn);
    Routine MakeUsable(float seconds, List<Ref<Button>> buttons);

    void PlaySound(Ref<AudioSource>& source, int index);

    Ref<Animation> Anim_Gacha;
    Ref<AudioSource> audioLoopSoure, audioSoure; // for AudioClipLoop and AudioClipSetting, which add them
    List<int> ListResultID;                      // the results of the draw, without empty places
};
