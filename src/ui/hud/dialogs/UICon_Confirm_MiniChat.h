// A speech bubble of somebody who explains the game: it comes after a while, types itself out and goes by itself.
#pragma once

#include "ui/framework/UICon.h"
#include "ui/framework/dialogs/GuideSpeech.h"

class Image;
class RectTransform;
class Text;

class UICon_Confirm_MiniChat : public UICon {
public:
    void Confirm_MiniChat(const GuideSpeech& speech);
    void MiniChat();      // it comes, after its delay
    void PosSetting();    // to its own place
    void TypingSetting(); // the words begin to appear
    Routine ShowTyping();
    void Close() override;

    Ref<RectTransform> Rect_InnerContainer; // the bubble
    Ref<Image> Image_NPC;
    Ref<Text> Text_Info;
    float LifeTime = 0, Delay = 0; // seconds
    std::string AudioClip;
    float fXval = 0, fYval = 0; // where the bubble stands, from its corner
    TalkPosType talkPosType{};
    std::string str_Typing, strTempTalk; // all of it, and what is shown so far
    bool bCouCheck = false;              // still to be typed
    bool bColor = false;                 // inside a coloured part

protected:
    void Step() override;

private:
    void StayBeside();     // what is pointed at
    void StayOffWindows(); // where the least lies that could be read in them
    double nextLook = 0;   // at them, in seconds of real time
    bool isAway = false;   // from its own place, for a window

    RunningRoutine typing;
};
