// The dungeons of clans that hold a castle, in the choice of a dungeon: one list for those of the own server, one for
// those of the world.
#pragma once

#include "protocol/enums/CastleBattles.h"
#include "ui/dungeons/DungeonCard.h"
#include "ui/dungeons/DungeonPanels.h"

class ListItem_MunpaDungeon : public DungeonCard {};

class MunpaDungeonCon : public DungeonPanel {
public:
    MunpaDungeonCon() : DungeonPanel(DungeonUITab::Castle) {}
    using DungeonPanel::GetDataResult;
    void GetDataResult(int iCastleIndex); // the server has told what is left today
    static void ShowNews();               // the same, on whichever of its pages can be seen
    using DungeonPanel::SetListItem;
    void SetListItem(DungeonCard& card, int dungeon) override;
    void DungeonInfoOpen(int id, int iDifficulty) override;
    void ClickOpen(int dungeon) override;

    int _iCastleIndex = ServerCastle; // or the one of servers

protected:
    void AskServer() override;

private:
    static void ShowOpening(DungeonCard& card, int dungeon);
};
