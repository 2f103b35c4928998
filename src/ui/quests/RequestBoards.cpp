/*
 * Each of the three calls picks a method of RequestBoard, and one shared helper runs it on the
 * boards that are open.
 */
#include "ui/quests/RequestBoards.h"

#include "ui/framework/OpenWindows.h"
#include "ui/quests/RegionQuestCon.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/quests/UICon_Request.h"

// Both windows can be open at once, so the second check doesn't depend on the first. A closed
// window is skipped.
static void TellBoards(void (RequestBoard::*change)(int), int number) {
    if (const auto quests = Opened<UICon_Quest>(enum_UICon::UICon_Quest)) ((*quests->_RequestCon).*change)(number);
    if (const auto requests = Opened<UICon_Request>(enum_UICon::UICon_Request)) ((*requests).*change)(number);
}

void RequestBoards::ListChanged(int region) {
    TellBoards(&RequestBoard::OnChange_QuestList, region);
}
void RequestBoards::StateChanged(int request) {
    TellBoards(&RequestBoard::OnRequestStateChange, request);
}
void RequestBoards::ValueChanged(int request) {
    TellBoards(&RequestBoard::OnValueChange, request);
}
