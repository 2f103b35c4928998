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
#include "world/Visitors.h"

namespace {
using MessageKind = enum_SystemMsgType;
using Tables = TextDataHolder;

void ShowOrToast(const GameScreen::Banner& banner, bool isGood = true) {
    if (!GameScreen::Show(banner)) GameScreen::Toast(banner.Text, isGood);
}

const char* TemplateOf(MessageKind kind) {
    switch (kind) {
    case MessageKind::ItemMake: return "ChatMsg_MakeItem";
    case MessageKind::ItemGacha:
    case MessageKind::ItemGachaBound: return "ChatMsg_GachItem";
    case MessageKind::ItemEnchant: return "ChatMsg_EnchantItem";
    case MessageKind::ItemGet: return "ChatMsg_GetItem";
    case MessageKind::EightStornGacha: return "ChatMsg_GachEightStone";
    case MessageKind::EightStornCombine: return "ChatMsg_CombineEightStone";
    case MessageKind::SinsuGacha: return "ChatMsg_GachSuho";
    case MessageKind::SinsuCombine: return "ChatMsg_CombineSuho";
    case MessageKind::TransformGacha: return "ChatMsg_GachTransform";
    case MessageKind::TransformCombine: return "ChatMsg_CombineTransform";
    case MessageKind::ItemEnchantElement: return "ChatMsg_ElementEnchantItem";
    case MessageKind::MapaeGacha: return "ChatMsg_MapaeGacha";
    case MessageKind::ZodiacGacha: return "ChatMsg_ZodiacGacha";
    case MessageKind::ItemTranscendence: return "ChatMsg_Transcendence";
    case MessageKind::GemGacha: return "ChatMsg_GemGacha";
    default: return nullptr;
    }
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
std::optional<Prize> FindPrize(MessageKind kind, int index, bool isBound, int steps) {
    switch (kind) {
    case MessageKind::EightStornGacha:
    case MessageKind::EightStornCombine:
        return PrizeOf(Tables::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Get(index),
                       &_TextData_EightStoneInfo::strES_Name, &_TextData_EightStoneInfo::iES_Grade);
    case MessageKind::SinsuGacha:
    case MessageKind::SinsuCombine:
        return PrizeOf(Tables::GetTextData_SinSuInfo().GetTextdata(index), &_TextData_SinSuInfo::strSinSu_Name,
                       &_TextData_SinSuInfo::iSinSu_Class);
    case MessageKind::TransformGacha:
    case MessageKind::TransformCombine:
        return PrizeOf(Tables::GetTextData_TransformInfo().m_dicTextData_TransformInfo.Get(index),
                       &_TextData_TransformInfo::strTransform_Name, &_TextData_TransformInfo::iTransform_Class);
    case MessageKind::MapaeGacha:
        return PrizeOf(Tables::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Get(index),
                       &_TextData_MapaeInfo::strMapae_Name, &_TextData_MapaeInfo::iMapae_Rank);
    case MessageKind::ZodiacGacha:
        return PrizeOf(Tables::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.Get(index),
                       &_TextData_ZodiacStoneInfo::strZodiacName, &_TextData_ZodiacStoneInfo::iGrade);
    case MessageKind::GemGacha:
        return PrizeOf(Tables::GetTextData_GemInfo().m_dict_Gem.Get(index), &_TextData_Gem::strName,
                       &_TextData_Gem::iRank);
    default: {
        const auto* row = Items().Find(index);
        if (!row) return {};
        return Prize{Items().GetItemName(index, isBound, kind == MessageKind::ItemEnchantElement ? 0 : steps),
                     row->iItem_ItemRank};
    }
    }
}

// The text about another player's luck. For an element, it names the step and has no colours.
std::string WordsOf(MessageKind kind, const Prize& prize, const std::string& who, int steps) {
    const bool isElement = kind == MessageKind::ItemEnchantElement;
    const auto colour = [isElement](enum_TextColor of) {
        return isElement ? std::string() : TextColours::Get_enum_TextColor(of);
    };
    std::string text = GameMain::GetTranslationFile(TemplateOf(kind));
    text = ReplaceAll(text, "&Color1&", colour(enum_TextColor::White));
    text = ReplaceAll(text, "&Color2&", colour(TextColours::Get_enum_TextColor_Rank(prize.Grade)));
    // The step is filled in before the names, because their colour codes contain a "#", too.
    if (isElement) text = ReplaceAll(text, "#", std::to_string(steps));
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
    text = ReplaceAll(text, "$", boss->strNPC_Name);
    if (IsVisitor(*boss)) text += "|" + Words("UI.VISITOR.WHY");
    ShowOrToast({.Text = text, .fWait = IsVisitor(*boss) ? 4.f : 10.f, .fWaitL = 15});
}
} // namespace

void SocialPackets::OnChat_System_New(const SP_Chat_System& packet) {
    if (Game().bOperator[OperatorMode::WithoutNames]) return;
    const MessageKind kind{packet.iSystemType};
    // For a boss, the two numbers are the map and the tile.
    if (kind == MessageKind::MonsterAppear)
        return TellOfBoss(packet.uIndex, static_cast<int>(packet.uVar1), packet.uVar2);
    const int steps = static_cast<int>(packet.uVar1);
    const bool isBound = packet.uVar2 != 0;
    const std::optional<Prize> prize = TemplateOf(kind) ? FindPrize(kind, packet.uIndex, isBound, steps) : std::nullopt;
    if (!prize) return;
    UIManager& windows = *UIManager::instance;
    windows._AddChatData({.i32type = ToInt(enum_ChatType::BroadCast),
                          .name = windows.GetBaseSystemChatName(enum_SystemChatType::Notice),
                          .chat = WordsOf(kind, *prize, packet.name, steps)});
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
        else
            GameScreen::Toast(text, !isBad);
    }
    if (has(Bits::EndsTrade)) GameScreen::CloseTrade();
}

static const Receives<&SocialPackets::ReceiveServerErrorNotice> systemMessagesMessages;
