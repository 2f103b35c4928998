// News that the server writes itself: what other players have won, and notices.
#include "handlers/social/SocialPackets.h"

#include "engine/TextTools.h"
#include "game/GameScreen.h"
#include "game/Localization.h"
#include "game/state/OperatorModes.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "handlers/social/TellInChat.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "protocol/PackedValues.h"
#include "protocol/Social.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/growth/TextData_TransformInfo.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/hud/screen/SiegePanel.h"
#include "world/Visitors.h"

namespace {
using MessageKind = enum_SystemMsgType;
using Tables = TextDataHolder;

void ShowOrToast(const GameScreen::Banner& banner, bool isGood = true) {
    if (!GameScreen::Show(banner)) GameScreen::Toast(banner.Text, isGood);
}

struct Prize {
    std::string Name;
    int Grade = 0;
};
template <typename Row>
std::optional<Prize> PrizeOf(const Row* row, std::string Row::*name, int Row::*grade) {
    if (!row) return {};
    return Prize{row->*name, row->*grade};
}
std::optional<Prize> EightStonePrize(int index) {
    return PrizeOf(Tables::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(index),
                   &_TextData_EightStoneInfo::strES_Name, &_TextData_EightStoneInfo::iES_Grade);
}
std::optional<Prize> GuardianPrize(int index) {
    return PrizeOf(Tables::GetTextData_SinSuInfo().GetTextdata(index), &_TextData_SinSuInfo::strSinSu_Name,
                   &_TextData_SinSuInfo::iSinSu_Class);
}
std::optional<Prize> TransformPrize(int index) {
    return PrizeOf(Tables::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(index),
                   &_TextData_TransformInfo::strTransform_Name, &_TextData_TransformInfo::iTransform_Class);
}
std::optional<Prize> TabletPrize(int index) {
    return PrizeOf(Tables::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(index),
                   &_TextData_MapaeInfo::strMapae_Name, &_TextData_MapaeInfo::iMapae_Rank);
}
std::optional<Prize> ZodiacPrize(int index) {
    return PrizeOf(Tables::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Get(index),
                   &_TextData_ZodiacStoneInfo::strZodiacName, &_TextData_ZodiacStoneInfo::iGrade);
}
std::optional<Prize> GemPrize(int index) {
    return PrizeOf(Tables::GetTextData_GemInfo().m_dict_Gem.Get(index), &_TextData_Gem::strName, &_TextData_Gem::iRank);
}
std::optional<Prize> ItemPrize(int index, bool isBound, int steps) {
    const auto* row = Items().Find(index);
    if (!row) return {};
    return Prize{Items().GetItemName(index, isBound, steps), row->iItem_ItemRank};
}

// What players are told of each other's luck.
struct LuckNews {
    MessageKind Kind;
    const char* Text;
    std::optional<Prize> (*Find)(int index); // null: the prize is an item
    bool NamesStep = false;                  // the text itself names the item's step, and has no colours
};
constexpr LuckNews luckNews[] = {
    {MessageKind::ItemMake, "ChatMsg_MakeItem", nullptr},
    {MessageKind::ItemGacha, "ChatMsg_GachItem", nullptr},
    {MessageKind::ItemGachaBound, "ChatMsg_GachItem", nullptr},
    {MessageKind::ItemEnchant, "ChatMsg_EnchantItem", nullptr},
    {MessageKind::ItemGet, "ChatMsg_GetItem", nullptr},
    {MessageKind::ItemEnchantElement, "ChatMsg_ElementEnchantItem", nullptr, true},
    {MessageKind::ItemTranscendence, "ChatMsg_Transcendence", nullptr},
    {MessageKind::EightStornGacha, "ChatMsg_GachEightStone", EightStonePrize},
    {MessageKind::EightStornCombine, "ChatMsg_CombineEightStone", EightStonePrize},
    {MessageKind::SinsuGacha, "ChatMsg_GachSuho", GuardianPrize},
    {MessageKind::SinsuCombine, "ChatMsg_CombineSuho", GuardianPrize},
    {MessageKind::TransformGacha, "ChatMsg_GachTransform", TransformPrize},
    {MessageKind::TransformCombine, "ChatMsg_CombineTransform", TransformPrize},
    {MessageKind::MapaeGacha, "ChatMsg_MapaeGacha", TabletPrize},
    {MessageKind::ZodiacGacha, "ChatMsg_ZodiacGacha", ZodiacPrize},
    {MessageKind::GemGacha, "ChatMsg_GemGacha", GemPrize},
};

std::string WordsOf(const LuckNews& news, const Prize& prize, const std::string& who, int steps) {
    const auto colour = [&news](enum_TextColor of) {
        return news.NamesStep ? std::string() : TextColours::Get_enum_TextColor(of);
    };
    std::string text = GameMain::GetTranslationFile(news.Text);
    text = ReplaceAll(text, "&Color1&", colour(enum_TextColor::White));
    text = ReplaceAll(text, "&Color2&", colour(TextColours::Get_enum_TextColor_Rank(prize.Grade)));
    // The step is filled in before the names, because their colour codes contain a "#", too.
    if (news.NamesStep) text = ReplaceAll(text, "#", std::to_string(steps));
    text = ReplaceAll(text, "@",
                      who.empty() ? GameMain::GetAutoTranslate("NetworkProcess.OnChat_System_New.268.20") : who);
    return ReplaceAll(text, "$", prize.Name);
}

void TellOfBoss(int npc, int mapIndex, uint32_t position) {
    const std::shared_ptr<MapInfo> map = Game().mapManage->GetMapInfo(mapIndex);
    const auto* boss = Tables::GetTextData_NPCInfo().Find(npc);
    if (!map || !boss) return;
    std::string place = map->GetWorldMapName();
    const std::string part = position != 0 ? map->NameAt(PackedValues::TileOf(position)) : "";
    if (!part.empty() && part != place) place += " " + part;
    std::string text = ReplaceAll(GameMain::GetTranslationFile("ChatMsg_AppearBoss"), "&Color1&",
                                  TextColours::Get_enum_TextColor(enum_TextColor::White));
    text = ReplaceAll(ReplaceAll(text, "&Color2&", ""), "@", place);
    text = ReplaceAll(text, "$", boss->GetNPCName());
    if (IsVisitor(*boss)) text += "|" + Words("UI.VISITOR.WHY"); // another piece of the banner
    ShowOrToast({.Text = text, .fWait = IsVisitor(*boss) ? 4.f : 10.f, .fWaitL = 15});
}
} // namespace

void SocialPackets::OnChat_System_New(const SP_Chat_System& packet) {
    if (Game().bOperator[OperatorMode::WithoutNames]) return;
    const MessageKind kind{packet.iSystemType};
    // For a boss, the two numbers are the map and the tile.
    if (kind == MessageKind::MonsterAppear)
        return TellOfBoss(packet.uIndex, static_cast<int>(packet.uVar1), packet.uVar2);
    const auto* news = std::ranges::find(luckNews, kind, &LuckNews::Kind);
    if (news == std::end(luckNews)) return;
    const int steps = static_cast<int>(packet.uVar1);
    const std::optional<Prize> prize = news->Find
                                           ? news->Find(packet.uIndex)
                                           : ItemPrize(packet.uIndex, packet.uVar2 != 0, news->NamesStep ? 0 : steps);
    if (!prize) return;
    UIManager& windows = *UIManager::instance;
    windows._AddChatData({.i32type = ToInt(enum_ChatType::BroadCast),
                          .name = windows.GetBaseSystemChatName(enum_SystemChatType::Notice),
                          .chat = WordsOf(*news, *prize, packet.name, steps)});
}

// --- Notices

void SocialPackets::ReceiveServerErrorNotice(const SP_Server_ErrorNotice& packet) {
    using Bits = SP_Server_ErrorNotice;
    const auto has = [&](uint32_t bit) { return (packet.dwBitMsgType & bit) != 0; };
    const bool isBad = has(Bits::IsBad);
    if (has(Bits::EndsRequests)) Requests::EndAll(RequestEnd::Refused);
    const std::string text = Localization::Say(packet.ServerMsg.Text());
    if (text.empty()) return;
    if (!GameScreen::TellWhoSignsIn(text)) {
        if (has(Bits::AsBanner))
            ShowOrToast({.Text = text, .IsCelebrated = has(Bits::Celebrates), .LeadsToSiege = has(Bits::OfSiege)},
                        !isBad);
        else if (has(Bits::OfDamage))
            SiegePanel::TellDamage(text, !isBad);
        else
            GameScreen::Toast(text, !isBad);
    }
    if (has(Bits::EndsTrade)) GameScreen::CloseTrade();
}

static const Receives<&SocialPackets::ReceiveServerErrorNotice> systemMessagesMessages;
