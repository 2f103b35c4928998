// The dungeons for clans that hold a castle, a page of the dungeon window: one list for the server's castle, one for
// the castle that all servers fight for.
#pragma once

#include "protocol/enums/CastleBattles.h"
#include "ui/dungeons/DungeonCard.h"
#include "ui/dungeons/DungeonPanels.h"

class ListItem_MunpaDungeon : public DungeonCard {};

class MunpaDungeonCon : public DungeonPanel {
public:
    MunpaDungeonCon() : DungeonPanel(DungeonUITab::Castle) {}
    void GetDataResult() override { GetDataResult(_iCastleIndex); }
    void GetDataResult(int iCastleIndex); // the same; from now on the list is for that castle
    static void ShowNews();               // updates whichever of the two lists is visible
    using DungeonPanel::SetListItem;
    void SetListItem(DungeonCard& card, int dungeon) override;
    void DungeonInfoOpen(int id, int iDifficulty) override;
    void ClickOpen(int dungeon) override;

    int _iCastleIndex = HomeCastle; // HomeCastle or CastleOfServers

protected:
    void AskServer() override;

private:
    static void ShowOpening(DungeonCard& card, int dungeon);
};
