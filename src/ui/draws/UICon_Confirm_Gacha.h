// The other way to show what was drawn, for who has chosen it in the settings: cards, laid out for a draw, a synthesis
// or a redraw, which the player turns by himself. It lies in UICon_Gacha, which draws again and closes for it.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Animation;
class Image;
class ListItem_Gacha;
class Text;
class UICon_Gacha;
struct ShownDraw;
enum class FakeType : int32_t;
enum class GachaType : int32_t;
enum class SummonType : int32_t;

class UICon_Confirm_Gacha : public UICon {
public:
    void ConfirmGacha(const ShownDraw& draw);
    void AllOpen(); // plain cards first; a second press opens the good ones
    void AnimSkip();
    void ClickReOpen();
    void ReOpen_Shop();
    void ClickClose();   // with the window around it
    void BoxOpenCount(); // a card has been opened
    void ShowLarge(int index);

    // --- What the clips of the beginning call
    void AnimSetting();
    void AnimBoxActive();
    void IE_AnimWait();

    Ref<Button> Btn_All, Btn_Close, Btn_ReOpen_Shop, Btn_ReOpen;
    Ref<Text> Text_Kept;               // another draw takes nothing away
    Ref<SceneObject> OpenOne, OpenAll; // what Btn_All says
    Ref<SceneObject> Go_BlockingBoard, Go_ScaleControl, go_Button_Skip;
    Ref<SceneObject> SummonCon, SynthesisCon, RedrawCon;
    List<Ref<ListItem_Gacha>> SummonGachaBox, SynthesisGachaBox, RedrawBox; // two of a synthesis stand together
    List<Ref<SceneObject>> SynthesisGacha_Parent_Parent;                    // these pairs
    List<Ref<SceneObject>> Beginnings; // what is seen before the cards: of nothing good, then of the grades from 3 on
    List<Ref<Image>> Image_Beginning;  // what lies in the middle of each

protected:
    void Created() override;

private:
    UICon_Gacha& Window() const;
    List<Ref<ListItem_Gacha>>& Boxes();
    void CheckSummonType(); // lays the results out, face down
    int Beginning(FakeType fake) const;
    Routine OpenCards();
    Routine LetOpen();
    // Show a button for another one. False when the player can't have it now.
    bool OfferSynthesis();
    bool OfferDraw();
    void HoldBack(float seconds, bool canGoOn);
    Routine MakeUsable(float seconds, List<Ref<Button>> buttons);

    Ref<Animation> Anim_Gacha;
    List<int> ListResultID;
    GachaType enGacha_Type{};
    SummonType _SummonType{};
    int iSaveGoobs = 0; // the price, or PaidWithItem
};
