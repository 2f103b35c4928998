/*
 * Fills one row of the monster book, for a single monster or for a season's group. Both SetMonster
 * overloads reduce their data to a Card, and Show applies it, so a row reused for another monster
 * has each of those parts set anew. The season and grade marks aren't in the Card, so each
 * overload sets them itself. A click is passed to the UICon_Book_NPC above the row.
 */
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
#include "ui/framework/looks/TablePictures.h"

COMPONENT(ListItem_MonsterCon, ListItem,
          FIELDS(Image_Monster, Text_MonsterName, Obj_MonsterBadge, Obj_FrameNotComplete, Obj_FrameComplete, Obj_Filter,
                 _Obj_CompleteEff, _Obj_Season, _Obj_Grade, _Obj_HuntSelectEff, _Text_Grade),
          ACTIONS(ClickMonster, SetCompleteOff))

void ListItem_MonsterCon::SetMonster(const std::string& imgName, const std::string& monsterName,
                                     const _TextData_MonsterDogamInfo& info) {
    const MonsterProgress progress = info.Progress();
    const bool isComplete = info.IsComplete();
    iDogamIndex = info.iMonster_BookIndex;
    // The row may have shown a season group before, so both marks must be hidden here; Show
    // doesn't touch them.
    ShowPart(_Obj_Season, false);
    ShowPart(_Obj_Grade, false);
    // Brightness and frame follow different conditions. Once all items are handed in but the
    // reward isn't taken, the picture is bright and the effect runs, while the frame is still the
    // incomplete one. Taking the reward swaps the frame and ends the effect.
    Show({.Npc = info.iMonster_npcIndex,
          .Picture = imgName,
          .Name = monsterName,
          .IsBright = isComplete,
          .IsFramed = progress.bReceive,
          .HasEffect = isComplete && !progress.bReceive,
          .HasBadge = progress.bNeedBadge});
}

void ListItem_MonsterCon::SetMonster(const _TextData_SeasonMonsterDogam& row, const SeasonProgress& progress) {
    const bool isKnown = TextDataHolder::GetTextData_NPCInfo().Find(row.iNpcIndex) != nullptr;
    // Called with true as well, so that a row switched off for an unknown NPC comes back when it
    // is reused.
    Object().SetActive(isKnown);
    if (!isKnown) return Log::Error("{}에 해당하는 NPC가 없습니다", row.iNpcIndex);
    constexpr int Unnumbered = 4; // this grade is shown without its number, as is 0
    iDogamIndex = 0;
    ShowPart(_Obj_Season, true);
    // Grade 2 shows the mark, while 0 and 4 hide it. The text below is written in either case.
    ShowPart(_Obj_Grade, progress.Grade != 0 && progress.Grade != Unnumbered);
    _Text_Grade->SetText(std::to_string(progress.Grade));
    Show({.Npc = row.iNpcIndex,
          .Name = row.strMonsterName,
          .IsBright = progress.IsComplete,
          .IsFramed = progress.IsComplete,
          .HasEffect = progress.HasJustRisen,
          .HasBadge = progress.HasBadge});
    // Must follow Show, which cancels a pending SetCompleteOff; scheduled earlier, the call would
    // be dropped and the effect would stay on.
    if (progress.HasJustRisen) After("SetCompleteOff", 2);
}

void ListItem_MonsterCon::Show(const Card& card) {
    ShowNpcPicture(Image_Monster, card.Npc, AtlasType::BundleDogam, card.Picture);
    WriteTileName(Text_MonsterName, ProcessText(card.Name));
    ShowPart(Obj_Filter, !card.IsBright);
    ShowPart(Obj_FrameNotComplete, !card.IsFramed);
    ShowPart(Obj_FrameComplete, card.IsFramed);
    CancelDelayed("SetCompleteOff"); // of the monster before
    ShowPart(_Obj_CompleteEff, card.HasEffect);
    SetBadge(card.HasBadge);
}
std::string ListItem_MonsterCon::ProcessText(const std::string& text) {
    // Line breaks from the table become spaces first, so that they don't mix with the breaks that
    // NameInLines puts in.
    return NameInLines(ReplaceAll(text, "\n", " "), 5);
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
