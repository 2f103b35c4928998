// A speech bubble of an NPC who explains the game. It opens after a delay, its text appears letter by letter, and it
// closes by itself.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"
#include "ui/framework/dialogs/GuideSpeech.h"

class Image;
class RectTransform;
class Text;

class UICon_Confirm_MiniChat : public UICon {
public:
    void Confirm_MiniChat(const GuideSpeech& speech);
    void MiniChat();      // opens the bubble; called when the delay is over
    void PosSetting();    // puts the bubble at its usual place
    void TypingSetting(); // begins to show the text letter by letter
    void Close() override;
    // Shows this moving figure beside the text, or the layout's own one if the name is empty.
    void SetSpine(const std::string& StrSpineName);

    Ref<RectTransform> Rect_InnerContainer; // the bubble
    Ref<Image> Image_NPC;
    Ref<Text> Text_Info;
    Ref<SceneObject> SpineCon, _obj_BaseSpine; // holds the figures; the layout's own one
    float LifeTime = 0, Delay = 0;             // seconds that it stays open (0: until it is closed), and until it opens
    std::string AudioClip;
    float fXval = 0, fYval = 0; // the bubble's usual place, measured from the corner or edge of talkPosType
    TalkPosType talkPosType{};
    std::string str_Typing; // the whole text

protected:
    void Step() override;

private:
    Routine _GetBundle_Spine(std::string partName); // loads that figure, then shows it if it is still wanted
    void ShowSpine();
    std::string wantedSpine;
    Dictionary<std::string, Ref<SceneObject>> Dic_Spine; // the figures that were loaded, by their names

    void StayBeside();     // moves the bubble away from what the tutorial points at
    void StayOffWindows(); // moves the bubble to where it covers least of the open windows
    double nextLook = 0;   // when the next place is looked for, by Clock::ExactRealTime
    bool isAway = false;   // the bubble isn't at its usual place because a window is open
};
