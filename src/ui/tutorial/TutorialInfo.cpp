/*
 * Lists the fields of a step that its layout can set and fits two of them to the player: the item
 * index to his class, the talk to his skills and his attack key.
 */
#include "ui/tutorial/TutorialInfo.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "game/rules/HeldSkills.h"
#include "protocol/EnumNames.h"
#include "protocol/enums/Settings.h"
#include "ui/settings/keys/KeySetting_Elem.h"

COMPONENT(TutorialInfo, Component,
          FIELDS(tutorialType, FindName, Parent_UICon, bUseQuestAccept, NPCIndex, MapProp, X, Y, fShowTime,
                 PublicItemIndex, Items, UseFade, Delay, isSquare, arrowDirType, BaseScreenUICheck, MenuUICheck,
                 TalkActive, TalkAlive, TalkUnActive, talkNpcName, TalkAudioClip, Talk, talkPosType, LifeTime,
                 TalkDelay),
          ACTIONS())

TutorialInfo::TutorialInfo() : Component(Steps::None), Parent_UICon(enum_UICon::UICon_Max) {}

int TutorialInfo::JobTypeAndItemIndex(TutorialJobType job) const {
    if (Items.empty()) return PublicItemIndex;
    const List<std::string> items = Split(Items, "/");
    // With "1012/1022", job 2 has place 1 and gets 1022. Job 3 has no entry there and gets 0, as
    // does job 0, which stands for no character.
    const int place = ToInt(job) - ToInt(TutorialJobType::검객);
    return items.Has(place) ? std::atoi(items[place].c_str()) : 0;
}

std::string TutorialInfo::JobTypeTalk() const {
    const std::string talk = ReplaceAll(Talk, "<SKILL>", HeldSkills::Title());
    return ReplaceAll(talk, "<ATTACK_KEY>", KeySetting_Elem::NameFor(SHORTCUT_KEY::ATTACK));
}
