// Draws, those that can be repeated before they are accepted, and the counts of failed syntheses.
#include "handlers/items/ItemPackets.h"

#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "game/state/Waiting.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Shops.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/framework/OpenWindows.h"
#include "ui/growth/guardians/SpiritInfo.h"
#include "ui/growth/guardians/SpiritWindow.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
#include "ui/growth/zodiac/UICon_ZodiacStone.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuConfirmation.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/shops/UICon_CashShop.h"
#include "world/control/PlayerControl.h"

namespace {
// What can be drawn again, by the two numbers that the server has for it, and the window in which the player decides.
struct RedrawKind {
    ConfirmType Asked;
    GachaType Drawn;
    enum_UICon Window;
};
constexpr RedrawKind redrawKinds[]{{ConfirmType::Mapae, GachaType::MAPAE, enum_UICon::UICon_Mapae},
                                   {ConfirmType::Sinsu, GachaType::SUHO, enum_UICon::UICon_Suho},
                                   {ConfirmType::ZodiacStone, GachaType::ZODIAC, enum_UICon::UICon_ZodiacStone},
                                   {ConfirmType::Transform, GachaType::TRANSFORM, enum_UICon::UICon_Transform}};

enum_UICon WindowOf(int asked) {
    for (const RedrawKind& kind : redrawKinds)
        if (ToInt(kind.Asked) == asked) return kind.Window;
    return enum_UICon::UICon_None;
}
enum_UICon WindowOf(GachaType drawn) {
    for (const RedrawKind& kind : redrawKinds)
        if (kind.Drawn == drawn) return kind.Window;
    return enum_UICon::UICon_None;
}

// The older window of eight stones asks by the number that tablets have now.
Ref<EightStoneUIContainer> OlderStones(int kind) {
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    const bool isOpen = kind == ToInt(ConfirmType::Mapae) && root && IsShown(root->EightStoneUIContainer_);
    return isOpen ? root->EightStoneUIContainer_ : nullptr;
}

// The older window of beasts shows them, too.
Ref<SinSuConfirmation> OlderConfirmation(int kind) {
    const auto older = kind == ToInt(ConfirmType::Sinsu) ? SinSuUIContainer::Opened() : nullptr;
    return older && IsShown(older->m_SinSuConfirmation) ? older->m_SinSuConfirmation : nullptr;
}

// What is better than this can be drawn again.
bool CanBeRedrawn(GachaType kind, int index) {
    constexpr int Usual = 3;
    switch (kind) {
    case GachaType::ZODIAC: {
        const auto* row = TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Get(index);
        return row && row->iGrade > Usual;
    }
    case GachaType::MAPAE: {
        const auto* row = TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(index);
        return row && row->iMapae_Rank > Usual;
    }
    case GachaType::SUHO: return TextDataHolder::GetTextData_SinSuInfo().IsRedrawRank(index);
    case GachaType::TRANSFORM: return TextDataHolder::GetTextData_TransformInfo().IsRedrawRank(index);
    default: return false;
    }
}
void ShowRedrawBadge(GachaType kind, const std::vector<int>& drawn) {
    if (std::ranges::any_of(drawn, [kind](int index) { return CanBeRedrawn(kind, index); }))
        Waiting::Set(WindowOf(kind), true);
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

// What was drawn instead of the last one.
static void ShowRedrawn(int kind, int place, int drawn) {
    if (const auto older = OlderStones(kind))
        older->RedrawItemView(place, drawn);
    else if (const auto older = OlderConfirmation(kind))
        older->RedrawItemView(place, drawn);
    else if (const auto panel = PartOf<RedrawPanel>(WindowOf(kind)))
        panel->RedrawItemView(place, drawn);
}
// The others still wait.
static void ShowWithoutKept(int kind) {
    if (const auto older = OlderStones(kind)) return older->ConfirmationTab();
    if (const auto older = OlderConfirmation(kind)) return older->Open();
    if (WindowOf(kind) == enum_UICon::UICon_None) return;
    if (kind == ToInt(ConfirmType::ZodiacStone)) UIManager::instance->Select_ListItemT(nullptr);
    Game().networkMain->SendRedrawList(kind);
    if (kind == ToInt(ConfirmType::Sinsu) && Game().SynthesisDefine_Check(RewardType::Suho_Confirmed))
        Game().networkMain->Request_Synthesis_FullStack_Count(ToInt(RewardType::Suho_Confirmed));
}

void ItemPackets::ReceiveRedraw(const SP_REDRAW& packet) {
    const int kind = packet.iType;
    const bool isKept = packet.iActionType == RedrawAnswer::Keep, isDone = packet.iResult == 0;
    if (!isDone)
        TellRefusal(packet.iResult);
    else if (isKept)
        ShowWithoutKept(kind);
    else
        ShowRedrawn(kind, packet.iRedrawIndex, packet.iItemIndex);
    if (isKept) NotifyBulkConfirmAck(kind, isDone);
    if (const auto question = Opened<UICon>(enum_UICon::UICon_Confirm_SelectionRedraw)) question->Close();
}

void ItemPackets::NotifyBulkConfirmAck(int type, bool success) {
    if (const auto panel = PartOf<RedrawPanel>(WindowOf(type))) panel->OnBulkConfirmAck(success);
}

void ItemPackets::ReceiveRedrawList(const SP_REDRAWLIST& packet) {
    if (const auto older = OlderConfirmation(packet.iType))
        older->RedrawListUpdate({packet.stRedrawList.begin(), packet.stRedrawList.end()}, packet.iCount);
    const enum_UICon window = WindowOf(packet.iType);
    if (const auto older = OlderStones(packet.iType))
        older->RedrawListUpdate(ListOf(packet.stRedrawList), packet.iCount);
    else if (const auto stones = Visible<UICon_ZodiacStone>(window))
        stones->RedrawListUpdate(ListOf(packet.stRedrawList)); // its panel may be hidden
    else if (UIManager::instance->IsUIConActive(window))
        if (const auto panel = PartOf<RedrawPanel>(window)) panel->RedrawListUpdate(ListOf(packet.stRedrawList));
    if (const auto spirits = Visible<SpiritWindow>(window)) spirits->Info().DrawsChanged();
}

// --- Failed syntheses count towards a certain success

void ItemPackets::ReceiveSynthesisFullstackRequset(const SP_SYNTHESIS_FULLSTACK_REQUSET& packet) {
    if (packet.i32Result != 0) return Requests::Refused(); // the panel knows what it is short of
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
