// A speech bubble of somebody who explains the game: it comes after a while, types itself out and goes by itself.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class RectTransform;
class Text;
enum class TalkPosType : int32_t;

class UICon_Confirm_MiniChat : public UICon {
public:
    // A life of 0 s lasts until it is closed. The tutorial always speaks with the usual figure.
    void Confirm_MiniChat(const std::string& sprite, const std::string& Info, TalkPosType talkPos, float lifeTime,
                          float delay, const std::string& audioClip, bool CheckTutorial);
    void MiniChat();
    void SetSpine(const std::string& StrSpineName); // an empty name is the usual figure
    void PosSetting();
    void TypingSetting();
    Routine ShowTyping();
    void Close() override;
    void OpenSound() override;

    Ref<RectTransform> Rect_InnerContainer; // the bubble
    Ref<Image> Image_NPC;
    Ref<Text> Text_Info;
    float LifeTime = 0, Delay = 0; // seconds
    std::string AudioClip;
    float fXval = 0, fYval = 0; // where the bubble stands, from its corner
    TalkPosType talkPosType{};
    Ref<SceneObject> SpineCon;
    std::string str_Typing, strTempTalk; // all of it, and what is shown so far
    bool bCouCheck = false;              // still to be typed
    Dictionary<std::string, Ref<SceneObject>> Dic_Spine;
    Ref<SceneObject> _obj_BaseSpine;
    bool bColor = false; // inside a coloured part

protected:
    void Step() override;

private:
    bool LoadSpine(const std::string& name);
    RunningRoutine typing;
};
