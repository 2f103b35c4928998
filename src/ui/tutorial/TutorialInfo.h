// One step of the tutorial, as the layout writes it: what the player has to press or reach, what is said and how it is
// pointed out. While the step runs it also holds what was found for it.
#pragma once

#include "engine/Component.h"

class Button;
class Character;
class Slider;
class Toggle;
enum class ArrowDirType : int32_t;
enum class TalkPosType : int32_t;
enum class TutorialType : int32_t;
enum class enum_UICon : int32_t;

// The classes, numbered as in SelectedJob.
enum class TutorialJobType : int32_t { 검객 = 1, 궁수 = 2, 도사 = 3, 승려 = 4, 의원 = 5, 투사 = 6, 포수 = 7 };

class TutorialInfo : public Component {
public:
    TutorialType tutorialType{};
    std::string FindName;         // name of the object to press
    enum_UICon Parent_UICon;      // the window that it belongs to; UICon_Max: none
    bool bUseQuestAccept = false; // the first step takes place in the dialog that offers the quest
    int NPCIndex = 0;             // the NPC that the step looks for
    std::string MapProp;          // an object of the map that only exists during the step
    float X = 0, Y = 0;           // where the marker of a way stands in the world
    float fShowTime = 0;          // seconds that a step without an end of its own lasts
    int PublicItemIndex = 0;      // the item, tablet or skill, for all classes
    std::string Items;            // or one for each class: "1012/1022/…"
    int JobTypeAndItemIndex(TutorialJobType job) const; // the one for this class

    // --- How it is pointed out
    bool UseFade = true;  // a covered screen is dimmed; false: only touches are blocked
    float Delay = 0;      // seconds before it is covered
    bool isSquare = true; // the frame; round otherwise
    ArrowDirType arrowDirType{};
    bool BaseScreenUICheck = false, MenuUICheck = false; // the frame fits the main screen, or its menu

    // --- What is said
    bool TalkActive = false;   // something is said in this step
    bool TalkAlive = true;     // and stays after it
    bool TalkUnActive = false; // what an earlier step has said ends now
    std::string talkNpcName, TalkAudioClip;
    // "<SKILL>" stands for what the player's class calls its skills, "<ATTACK_KEY>" for his key to attack.
    std::string Talk;
    std::string JobTypeTalk() const; // with these words
    TalkPosType talkPosType{};
    float LifeTime = 0, TalkDelay = 0; // seconds: how long it is shown (0: until it is closed), and how long it waits

    // --- What was found
    Ref<Button> button;
    Ref<Toggle> toggle;
    Ref<Slider> slider;
    bool SliderBool = false;            // waits until the slider is let go
    Ref<SceneObject> MugongsceneObject; // the quick slot that the player drags
    Ref<SceneObject> button_Parant;     // what the control lies in, see LiftedControl::Lift
    Ref<Character> character;

    TutorialInfo();
};
