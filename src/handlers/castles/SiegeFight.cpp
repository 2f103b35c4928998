// The fight of a siege: how long the castle has been held, the state of its towers, and the sacred objects that players
// carry.
#include "handlers/castles/CastlePackets.h"

#include "game/records/Social.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/castles/Shared.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/SiegeNews.h"
#include "requests/NetworkMain.h"
#include "ui/castles/siege/ObjectHolders.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/castles/CastleTopUICon.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

void CastlePackets::ReceiveCastleTimer(const SP_CASTLE_TIMER& packet) {
    if (const auto screen = MainScreen())
        screen->Castle_OccupyState(packet.ui32_EndTime, packet.strGuildName, packet.i32Symbols, packet.ui32_MaxEndTime);
}

void CastlePackets::ReceiveWorldTowerInfo(const SP_WorldTower_Info& packet) {
    if (const Ref<CastleTopUICon> towers = CastleTopUICon::OfScreen()) towers->SetTopMultiBar(packet.uInfo);
}

static std::string NameOfObject(int number) {
    switch (CastleMsg_ImgType{number}) {
    case CastleMsg_ImgType::Backho: return Words("UI.SIEGE.LIVE.SINMUL.1");
    case CastleMsg_ImgType::Hwangryong: return Words("UI.SIEGE.LIVE.SINMUL.2");
    case CastleMsg_ImgType::Jujag: return Words("UI.SIEGE.LIVE.SINMUL.3");
    case CastleMsg_ImgType::Hyunmu: return Words("UI.SIEGE.LIVE.SINMUL.4");
    case CastleMsg_ImgType::Signboard: return Words("UI.MAIN.SIEGE.SIGNBOARD");
    default: return "";
    }
}

void HoldObject(int object, const std::string& name) {
    std::shared_ptr<SinmulBuff_Char>& holder = Game().dic_SinmulBuff.Ensure(object);
    // The list is still empty if the map wasn't opened yet.
    if (!holder) holder = std::make_shared<SinmulBuff_Char>();
    holder->name = name;
}
static bool IsAttacker() {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    return own && own->castleteam == SiegeRules::Attackers;
}

void CastlePackets::ReceiveCastleSinmulBroadcast(const SP_CASTLE_SINMUL_BROADCAST& packet) {
    const auto news = static_cast<ObjectNews>(SP_CASTLE_SINMUL_BROADCAST::News.In(packet._ui32Type));
    const int number = SP_CASTLE_SINMUL_BROADCAST::Object.In(packet._ui32Type), object = number - 1;
    const std::string first = packet._strCharName_1;
    const char* text = nullptr;
    CastleMsg_EffType effect = CastleMsg_EffType::Draw;
    switch (news) {
    case ObjectNews::Taken:
        HoldObject(object, first);
        ObjectHolders::ShowTaken(object);
        text = "UI.CASTLE.BROADCAST.MSG.1";
        effect = IsAttacker() ? CastleMsg_EffType::Win : CastleMsg_EffType::Lose;
        break;
    case ObjectNews::Stolen:
        HoldObject(object, first);
        Game().networkMain->Request_CastleWorldMapInfo_Pos(object);
        text = "UI.CASTLE.BROADCAST.MSG.2";
        break;
    case ObjectNews::Back:
        HoldObject(object, "");
        ObjectHolders::ShowBack(object);
        text = "UI.CASTLE.BROADCAST.MSG.3";
        effect = CastleMsg_EffType::None;
        break;
    case ObjectNews::Challenged:
        if (IsOnCastleMap()) Game().BGMProcess("bgm_53_original", false);
        text = "UI.CASTLE.BROADCAST.MSG.4";
        break;
    }
    if (!text) return;
    ObjectHolders::MarkHolder(object);
    const std::string told = GameMain::GetTranslationFile(
        text, {"<SINMUL_NAME>", "<USER_NAME>", "<USER_NAME2>"},
        {NameOfObject(number), PlayerText(first), PlayerText(packet._strCharName_2.Text())});
    UIManager::instance->Confirm_CastleMsg(told, news == ObjectNews::Back, effect, CastleMsg_ImgType{number});
}

static const Receives<&CastlePackets::ReceiveCastleTimer, &CastlePackets::ReceiveWorldTowerInfo,
                      &CastlePackets::ReceiveCastleSinmulBroadcast>
    siegeFightMessages;
