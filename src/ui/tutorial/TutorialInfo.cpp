#include "ui/tutorial/TutorialInfo.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "protocol/EnumNames.h"

COMPONENT(TutorialInfo, Component,
          FIELDS(tutorialType, FindName, Parent_UICon, bUseQuestAccept, NPCIndex, MapProp, X, Y, fShowTime,
                 PublicItemIndex, Items, UseFade, IsFree, Delay, isSquare, arrowDirType, BaseScreenUICheck, MenuUICheck,
                 TalkActive, TalkAlive, TalkUnActive, talkNpcName, TalkAudioClip, Talk, talkPosType, LifeTime,
                 TalkDelay),
          ACTIONS())

TutorialInfo::TutorialInfo() : Component(Steps::None), Parent_UICon(enum_UICon::UICon_Max) {}

void TutorialInfo::Created() {
    const List<std::string> items = Split(Items, "/");
    for (int job = ToInt(TutorialJobType::검객); job <= ToInt(TutorialJobType::포수); ++job) {
        if (!Items.empty() && items.Has(job - 1))
            JobTypeAndItemIndex.Set(static_cast<TutorialJobType>(job), std::atoi(items[job - 1].c_str()));
        if (!Talk.empty()) JobTypeTalk.Set(static_cast<TutorialJobType>(job), Talk);
    }
}
