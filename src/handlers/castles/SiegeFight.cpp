// The fight of a siege: how long the castle has been held, the state of its towers, and the sacred objects that players
// carry.
#include "handlers/castles/CastlePackets.h"

#include "game/records/SocialRecords.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/castles/Shared.h"
#include "map/ContestMusic.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/SiegeSchedule.h"
#include "requests/NetworkMain.h"
#include "ui/castles/siege/ObjectHolders.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/castles/CastleTopUICon.h"

void CastlePackets::ReceiveCastleTimer(const SP_CASTLE_TIMER& packet) {
    // This value means that no time is told. It reaches the screen as an empty optional, so that 0
    // seconds remains a real time.
    constexpr uint32_t Untold = 0xFFFFFFFF;
    const uint32_t seconds = packet.ui32_EndTime;
    if (const auto screen = MainScreen())
        screen->Castle_OccupyState(seconds == Untold ? std::nullopt : std::optional(seconds), packet.strGuildName,
                                   packet.i32Symbols, packet.ui32_MaxEndTime);
}

void CastlePackets::ReceiveWorldTowerInfo(const SP_WorldTower_Info& packet) {
    if (const Ref<CastleTopUICon> towers = CastleTopUICon::OfScreen()) towers->SetTopMultiBar(packet.uInfo);
}

// Gives an empty string for a picture that isn't listed, so the message is still shown, but
// without a name.
static std::string NameOfObject(CastleMsg_ImgType object) {
    switch (object) {
    case CastleMsg_ImgType::Backho: return Words("UI.SIEGE.LIVE.SINMUL.1");
    case CastleMsg_ImgType::Hwangryong: return Words("UI.SIEGE.LIVE.SINMUL.2");
    case CastleMsg_ImgType::Jujag: return Words("UI.SIEGE.LIVE.SINMUL.3");
    case CastleMsg_ImgType::Hyunmu: return Words("UI.SIEGE.LIVE.SINMUL.4");
    case CastleMsg_ImgType::Signboard: return Words("UI.MAIN.SIEGE.SIGNBOARD");
    default: return "";
    }
}

// Changes the name inside the existing record instead of replacing the record. An empty name means
// that nobody carries the object.
void HoldObject(int object, const std::string& name) {
    std::shared_ptr<SinmulBuff_Char>& holder = Game().dic_SinmulBuff.Ensure(object);
    // The list is still empty if the map wasn't opened yet.
    if (!holder) holder = std::make_shared<SinmulBuff_Char>();
    holder->name = name;
}

// How a piece of news about an object is told.
struct ObjectWords {
    const char* Text;
    CastleMsg_EffType Effect;
    // Handed on to Confirm_CastleMsg. Only the news that an object is back sets it.
    bool CanRepeatAtOnce = false;
};
// Does what follows from the news. `object` is its place in SiegeRules::ListedObjects, `taker` who has its power now.
// Returns nothing for unknown news.
static std::optional<ObjectWords> FollowNews(ObjectNews news, int object, const std::string& taker) {
    using enum CastleMsg_EffType;
    switch (news) {
    case ObjectNews::Taken: {
        HoldObject(object, taker);
        ObjectHolders::ShowTaken(object);
        // Only attackers see the taking as a win. Defenders, and players without a side, get the
        // effect of a loss.
        const bool attacks = SiegeRules::SideOfPlayer() == SiegeRules::Attackers;
        return ObjectWords{"UI.CASTLE.BROADCAST.MSG.1", attacks ? Win : Lose};
    }
    case ObjectNews::Stolen:
        HoldObject(object, taker);
        // The new holder is already stored, but here the server is asked for more, where Taken and
        // Back update ObjectHolders directly.
        Game().networkMain->Request_CastleWorldMapInfo_Pos(object);
        return ObjectWords{"UI.CASTLE.BROADCAST.MSG.2", Draw};
    case ObjectNews::Back:
        HoldObject(object, "");
        ObjectHolders::ShowBack(object);
        return ObjectWords{"UI.CASTLE.BROADCAST.MSG.3", None, true};
    // A challenge doesn't change who holds the object, so the stored name stays. The music starts
    // only for players on the castle's map, while the message goes to the others too.
    case ObjectNews::Challenged:
        if (IsOnCastleMap()) ContestMusic::Begin();
        return ObjectWords{"UI.CASTLE.BROADCAST.MSG.4", Draw};
    }
    return std::nullopt;
}
// Unpacks the kind of news and the object from the one number _ui32Type, lets FollowNews update
// the records, and then shows the message. The order matters, because unknown news must end the
// work before a holder is marked or a text is looked up.
void CastlePackets::ReceiveCastleSinmulBroadcast(const SP_CASTLE_SINMUL_BROADCAST& packet) {
    const auto news = static_cast<ObjectNews>(SP_CASTLE_SINMUL_BROADCAST::News.In(packet._ui32Type));
    const CastleMsg_ImgType picture{SP_CASTLE_SINMUL_BROADCAST::Object.In(packet._ui32Type)};
    // Pictures count from 1 and the listed objects from 0, so picture 1 is object 0.
    const int object = ToInt(picture) - 1;
    const std::string first = packet._strCharName_1;
    const std::optional<ObjectWords> words = FollowNews(news, object, first);
    if (!words) return;
    // By now FollowNews has stored the holder, so the mark is set with the new name in place.
    ObjectHolders::MarkHolder(object);
    // Placeholders and values are paired by their order. One list serves all kinds of news,
    // whether or not a text uses both player names.
    const std::string told = GameMain::GetTranslationFile(
        words->Text, {"<SINMUL_NAME>", "<USER_NAME>", "<USER_NAME2>"},
        {NameOfObject(picture), PlayerText(first), PlayerText(packet._strCharName_2.Text())});
    UIManager::instance->Confirm_CastleMsg(told, words->CanRepeatAtOnce, words->Effect, picture);
}

static const Receives<&CastlePackets::ReceiveCastleTimer, &CastlePackets::ReceiveWorldTowerInfo,
                      &CastlePackets::ReceiveCastleSinmulBroadcast>
    siegeFightMessages;
