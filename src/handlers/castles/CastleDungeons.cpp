// The dungeons under castles, which the owner's clan opens for its members.
#include "handlers/castles/CastlePackets.h"

#include "game/records/CastleRecords.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/castles/Battles.h"
#include "protocol/Castles.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/ClanRaids.h"
#include "ui/clans/MunpaDungeonCon.h"

namespace {
// The rows are grouped by dungeon, then by floor. ReceiveCastleDungeonInfo walks the outer keys to
// find the next dungeon to ask about.
const auto& Dungeons() {
    return TextDataHolder::GetTextData_CastleDungeonInfo().m_dicTextData_CastleDungeonInfo;
}
} // namespace

void CastlePackets::ReceiveCastleDungeonStart(const SP_MUNPA_CASTLE_RAID_DUNGEON_START& packet) {
    const auto dungeon = Game().Dic_CastleDungeonTime.Get(packet.i32DungeonIndex);
    // A dungeon without a record, which the info message creates, is left alone. The refusal is
    // still told, as it's tested first.
    if (TellIfRefused(packet.i32Reuslt) || !dungeon) return;
    ToastWords("UI.CASTLE_DUNGEON.OPEN_ALRAM", true);
    // The count and the button are changed here without asking the server again; the next info
    // message overwrites both.
    --dungeon->iDungeon_OpenCount;
    dungeon->iDungeon_ButtonType = CastleDungeonData::Button::IsOpen;
    const auto* floors = Dungeons().Find(packet.i32DungeonIndex);
    // The end is an absolute time: at 1000, a first floor of 600 gives 1600. Without a row for the
    // first floor, the earlier time stays.
    if (floors && !floors->Empty())
        if (const auto* first = floors->Values()[0])
            dungeon->uDungeonTime = Now() + static_cast<uint32_t>(first->iCastleDungeon_Time);
    MunpaDungeonCon::ShowNews();
}

void CastlePackets::ReceiveCastleDungeonEnter(const SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER& packet) {
    if (!TellIfRefused(packet.i32Reuslt)) {
        // Both numbers are kept because ReceiveCastleDungeonTime uses them to find the dungeon
        // whose time it sets.
        Game()._iCastleDungeonIndex = packet.i32DungeonIndex;
        Game()._iCastleDungeonFloor = packet.i32DungeonFloor;
    }
}

// The client asks for one dungeon after the other; the page is updated after the last answer.
void CastlePackets::ReceiveCastleDungeonInfo(const SP_MUNPA_CASTLE_RAID_DUNGEON_INFO& packet) {
    // A refusal also ends the chain of requests: no further dungeon is asked for, and the page
    // isn't updated.
    if (TellIfRefused(packet.i32Reuslt)) return;
    const int index = packet.i32DungeonIndex;
    CastleDungeonData& dungeon = Made(Game().Dic_CastleDungeonTime.Ensure(index));
    dungeon = {packet._ui32DungeonTimeSec + Now(), packet._i32ButtonType, packet._i32OpenCount, packet._i32OpenType};
    // Takes the first key above the one just answered, so the keys must ascend. With 1, 2, 3, the
    // answer for 1 asks for 2, and the answer for 3 finds none and updates the page. With 1, 3, 2,
    // dungeon 2 would be skipped.
    for (const auto& [next, floors] : Dungeons())
        if (next > index) return Game().networkMain->SendCastleDungeonInfo(next);
    MunpaDungeonCon::ShowNews();
}

void CastlePackets::ReceiveCastleDungeonTime(const SP_MUNPA_CASTLERAID_DUNGEON_TIME& packet) {
    GameMain& game = Game();
    // Zero in either number means that no dungeon has been entered, so there is no record to set.
    if (game._iCastleDungeonIndex == 0 || game._iCastleDungeonFloor == 0) return;
    if (const auto dungeon = Game().Dic_CastleDungeonTime.Get(game._iCastleDungeonIndex))
        dungeon->uDungeonTime = packet._ui32DungeonTimeSec + Now();
}

static const Receives<&CastlePackets::ReceiveCastleDungeonStart, &CastlePackets::ReceiveCastleDungeonEnter,
                      &CastlePackets::ReceiveCastleDungeonInfo, &CastlePackets::ReceiveCastleDungeonTime>
    castleDungeonsMessages;
