#include "ui/books/ListItem_MonsterCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/books/TileName.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/framework/RowSelection.h"
#include "ui/npc/NpcPicture.h"

COMPONENT(ListItem_MonsterCon, ListItem,
          FIELDS(Image_Monster, Text_MonsterName, Obj_MonsterBadge, Obj_FrameNotComplete, Obj_FrameComplete, Obj_Filter,
                 _Obj_CompleteEff, _Obj_Season, _Obj_Grade, _Obj_HuntSelectEff, _Text_Grade),
          ACTIONS(ClickMonster, SetCompleteOff))

void ListItem_MonsterCon::SetMonster(const std::string& imgName, const std::string& monsterName,
                                     const _TextData_MonsterDogamInfo& info) {
    ShowPart(_Obj_Season, false);
    ShowPart(_Obj_Grade, false);
    ShowNpcPicture(Image_Monster, info.iMonster_npcIndex, AtlasType::BundleDogam, imgName);
    WriteTileName(Text_MonsterName, ProcessText(monsterName));
    iDogamIndex = info.iMonster_BookIndex;
    const MonsterProgress progress = info.Progress();
    const bool isComplete = info.IsComplete();
    ShowPart(Obj_FrameNotComplete, !progress.bReceive);
    ShowPart(Obj_FrameComplete, progress.bReceive);
    SetBadge(progress.bNeedBadge);
    ShowPart(Obj_Filter, !isComplete);
    CancelDelayed("SetCompleteOff");
    ShowPart(_Obj_CompleteEff, isComplete && !progress.bReceive);
}

void ListItem_MonsterCon::SetMonster(const _TextData_SeasonMonsterDogam& row, const SeasonProgress& progress) {
    constexpr int Unnumbered = 4; // this grade is shown without its number, as is 0
    ShowPart(_Obj_Season, true);
    ShowPart(_Obj_Grade, progress.Grade != 0 && progress.Grade != Unnumbered);
    _Text_Grade->SetText(std::to_string(progress.Grade));
    if (!TextDataHolder::GetTextData_NPCInfo().Find(row.iNpcIndex))
        return Log::Error("{}에 해당하는 NPC가 없습니다", row.iNpcIndex);
    WriteTileName(Text_MonsterName, ProcessText(row.strMonsterName));
    ShowNpcPicture(Image_Monster, row.iNpcIndex, AtlasType::BundleDogam);
    iDogamIndex = 0;
    ShowPart(Obj_Filter, !progress.IsComplete);
    ShowPart(Obj_FrameNotComplete, !progress.IsComplete);
    ShowPart(Obj_FrameComplete, progress.IsComplete);
    CancelDelayed("SetCompleteOff");
    ShowPart(_Obj_CompleteEff, progress.HasJustRisen);
    if (progress.HasJustRisen) After("SetCompleteOff", 2);
    SetBadge(progress.HasBadge);
}

std::string ListItem_MonsterCon::ProcessText(const std::string& text) {
    constexpr int Width = 5;
    std::string result, pending;
    for (std::string part : Split(ReplaceAll(text, "\n", " "), " ")) {
        if (Utf16Length(pending + part) > Width) {
            if (!pending.empty()) result += Trim(pending) + "\n";
            pending.clear();
            if (Utf16Length(part) > Width) {
                result += CutText(part, Width) + "\n";
                part = SubText(part, Width);
            }
        }
        pending += part + " ";
    }
    return result + Trim(pending);
}

void ListItem_MonsterCon::SetBadge(bool on) {
    ShowPart(Obj_MonsterBadge, on);
}
void ListItem_MonsterCon::SetCompleteOff() {
    ShowPart(_Obj_CompleteEff, false);
}
void ListItem_MonsterCon::ShowHuntTarget(bool on) {
    ShowPart(_Obj_HuntSelectEff, on);
}
void ListItem_MonsterCon::ShowChosen(bool on) {
    FrameInBook(&Object(), on);
}
void ListItem_MonsterCon::ClickMonster() {
    if (const auto book = Object().GetComponentInParent<UICon_Book_NPC>()) book->ClickMonsterIcon(this);
}
