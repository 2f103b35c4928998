// Draws, draws that can be repeated before the player accepts them, and the counts of failed syntheses.
#include "handlers/items/ItemPackets.h"

#include "engine/SceneObject.h"
#include "game/state/Waiting.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Shops.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/draws/RedrawWindows.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
#include "ui/shops/UICon_CashShop.h"
#include "world/control/PlayerControl.h"

namespace {
bool CanBeRedrawn(GachaType kind, int index) {
    using Limits::LeastRedrawnGrade;
    switch (kind) {
    case GachaType::ZODIAC: {
        const auto* row = TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Get(index);
        return row && row->iGrade >= LeastRedrawnGrade;
    }
    case GachaType::MAPAE: {
        const auto* row = TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(index);
        return row && row->iMapae_Rank >= LeastRedrawnGrade;
    }
    case GachaType::SUHO: return TextDataHolder::GetTextData_SinSuInfo().IsRedrawRank(index);
    case GachaType::TRANSFORM: return TextDataHolder::GetTextData_TransformInfo().IsRedrawRank(index);
    default: return false;
    }
}
void ShowRedrawBadge(GachaType kind, const std::vector<int>& drawn) {
    if (std::ranges::any_of(drawn, [kind](int index) { return CanBeRedrawn(kind, index); }))
        Waiting::Set(RedrawWindows::Of(kind), true);
}
} // namespace

void ItemPackets::ReceiveRandom(const SP_Random& packet) {
    const std::vector<int> drawn = ListOf(packet.RandomIDX);
    const int goods = packet.iCSID;
    if (const auto shop = Opened<UICon_CashShop>(enum_UICon::UICon_CashShop)) {
        shop->RandomResult(drawn, goods);
    } else {
        Game().networkProcess->RandomResult_Network(drawn, packet.iRedraw, goods, packet.iReversal);
    }
    Game().playerControl->ClearAllAction();
    ShowRedrawBadge(SP_Random::GetGachaType(goods), drawn);
}

void ItemPackets::ReceiveRedraw(const SP_REDRAW& packet) {
    const ConfirmType kind{packet.iType};
    const bool isKept = packet.iActionType == RedrawAnswer::Keep, isDone = packet.iResult == 0;
    if (!isDone)
        TellRefusal(packet.iResult);
    else if (isKept)
        RedrawWindows::ShowWithoutKept(kind);
    else
        RedrawWindows::ShowDrawn(kind, packet.iRedrawIndex, packet.iItemIndex);
    if (isKept) NotifyBulkConfirmAck(packet.iType, isDone);
    if (const auto question = Opened<UICon>(enum_UICon::UICon_Confirm_SelectionRedraw)) question->Close();
}

void ItemPackets::NotifyBulkConfirmAck(int type, bool success) {
    if (const auto panel = PartOf<RedrawPanel>(RedrawWindows::Of(ConfirmType{type}))) panel->OnBulkConfirmAck(success);
}

void ItemPackets::ReceiveRedrawList(const SP_REDRAWLIST& packet) {
    RedrawWindows::ShowList(packet);
}

// --- Failed syntheses lead to a certain success

void ItemPackets::ReceiveSynthesisFullstackRequset(const SP_SYNTHESIS_FULLSTACK_REQUSET& packet) {
    if (packet.i32Result != 0) return Requests::Refused(); // no message: the panel itself shows what is missing
    Game().networkMain->Request_Synthesis_FullStack_Count(packet.i32Type);
}

void ItemPackets::ReceiveSynthesisFullstackCount(const SP_SYNTHESIS_FULLSTACK_COUNT& packet) {
    const int kind = packet.i32Type;
    Game()._Dic_FailCount.Set(kind, List<int>(packet.i32Count.begin(), packet.i32Count.end()));
    Game()._Dic_TradeCount.Set(kind, List<int>(packet.i32TradeCount.begin(), packet.i32TradeCount.end()));
    SynthesisFullstackUpdate(static_cast<RewardType>(kind));
}

static const Receives<&ItemPackets::ReceiveRandom, &ItemPackets::ReceiveRedraw, &ItemPackets::ReceiveRedrawList,
                      &ItemPackets::ReceiveSynthesisFullstackRequset, &ItemPackets::ReceiveSynthesisFullstackCount>
    redrawsMessages;
