// News that the server writes itself: what other players have won, and notices.
#include "handlers/social/SocialPackets.h"

#include "engine/TextTools.h"
#include "game/GameScreen.h"
#include "game/Localization.h"
#include "game/state/OperatorModes.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/Login.h"
#include "protocol/PackedValues.h"
#include "protocol/Social.h"
#include "protocol/enums/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/chat/TellInChat.h"
#include "ui/draws/Drawn.h"
#include "ui/market/MarketAnswers.h"

namespace {
using MessageKind = enum_SystemMsgType;

// Turns news from the server into chat lines, banners and toasts. OnChat_System_New handles the
// coming of a boss apart and looks up every other kind in luckNews: the row gives the text and the
// sort of prize, PrizeOf finds what was won, and WordsOf fills in the text. A kind without a row,
// or a prize that isn't found, is dropped silently. ReceiveServerErrorNotice follows the bits of
// its message, of which several can be set at once. Banners go through ShowOrToast, which falls
// back to a toast when the banner isn't shown.
void ShowOrToast(const GameScreen::Banner& banner, bool isGood = true) {
    if (!GameScreen::Show(banner)) GameScreen::Toast(banner.Text, isGood);
}

// What players are told of each other's luck.
struct LuckNews {
    // The search takes the first row with this kind, so a second row for the same kind would have
    // no effect.
    MessageKind Kind;
    const char* Text;
    GachaType Prize = GachaType::ITEM; // the kind of thing that was won; draws count eight stones as ZODIAC
    bool NamesStep = false;            // the text itself names the item's step, and has no colours
};
constexpr LuckNews luckNews[] = {
    {MessageKind::ItemMake, "ChatMsg_MakeItem"},
    {MessageKind::ItemGacha, "ChatMsg_GachItem"},
    {MessageKind::ItemGachaBound, "ChatMsg_GachItem"},
    {MessageKind::ItemEnchant, "ChatMsg_EnchantItem"},
    {MessageKind::ItemGet, "ChatMsg_GetItem"},
    {MessageKind::ItemEnchantElement, "ChatMsg_ElementEnchantItem", GachaType::ITEM, true},
    {MessageKind::ItemTranscendence, "ChatMsg_Transcendence"},
    {MessageKind::EightStornGacha, "ChatMsg_GachEightStone", GachaType::ZODIAC},
    {MessageKind::EightStornCombine, "ChatMsg_CombineEightStone", GachaType::ZODIAC},
    {MessageKind::SinsuGacha, "ChatMsg_GachSuho", GachaType::SUHO},
    {MessageKind::SinsuCombine, "ChatMsg_CombineSuho", GachaType::SUHO},
    {MessageKind::TransformGacha, "ChatMsg_GachTransform", GachaType::TRANSFORM},
    {MessageKind::TransformCombine, "ChatMsg_CombineTransform", GachaType::TRANSFORM},
    {MessageKind::MapaeGacha, "ChatMsg_MapaeGacha", GachaType::MAPAE},
    {MessageKind::ZodiacGacha, "ChatMsg_ZodiacGacha", GachaType::ZODIAC},
    {MessageKind::GemGacha, "ChatMsg_GemGacha", GachaType::GEM},
};

// What was won; empty if the tables don't have it.
std::optional<Drawn> PrizeOf(const LuckNews& news, int index, bool isBound, int steps) {
    // The index of an eight stone can also be that of a zodiac stone.
    const bool isEightStone = news.Kind == MessageKind::EightStornGacha || news.Kind == MessageKind::EightStornCombine;
    // Decided by the kind of message and not by Prize, because the row of ZodiacGacha has ZODIAC
    // as well and would be mistaken for an eight stone.
    std::optional<Drawn> prize = isEightStone ? Drawn::EightStone(index) : Drawn::Of(news.Prize, index);
    // Only items get their name made anew, with the bound state and the steps. Where the text
    // names the step itself, 0 is passed so that it isn't said twice: with 7 steps, an enchanted
    // element gets a name with 0, and the 7 goes into the "#" of the text.
    if (prize && news.Prize == GachaType::ITEM)
        prize->Name = Items().GetItemName(index, isBound, news.NamesStep ? 0 : steps);
    return prize;
}
std::string WordsOf(const LuckNews& news, const Drawn& prize, const std::string& who, int steps) {
    // For a text without colours this gives an empty string, so the two colour marks are removed
    // instead of staying visible.
    const auto colour = [&news](enum_TextColor of) {
        return news.NamesStep ? std::string() : TextColours::Get_enum_TextColor(of);
    };
    std::string text = Words(news.Text);
    text = ReplaceAll(text, "&Color1&", colour(enum_TextColor::White));
    text = ReplaceAll(text, "&Color2&", colour(TextColours::Get_enum_TextColor_Rank(prize.Grade)));
    // The step is filled in before the names, because their colour codes contain a "#", too.
    if (news.NamesStep) text = ReplaceAll(text, "#", StageText(steps));
    // News without a player's name gets a fixed text in its place.
    text = ReplaceAll(text, "@",
                      who.empty() ? GameMain::GetAutoTranslate("NetworkProcess.OnChat_System_New.268.20")
                                  : PlayerText(who));
    // Filled in last, so an "@" or "#" in the prize's name stays as it is.
    return ReplaceAll(text, "$", prize.Name);
}

void TellOfBoss(int npc, int mapIndex, uint32_t position) {
    const std::shared_ptr<MapInfo> map = Game().mapManage->GetMapInfo(mapIndex);
    const auto* boss = TextDataHolder::GetTextData_NPCInfo().Find(npc);
    // Without the map or the boss in the tables the sentence can't be completed, so nothing is
    // shown.
    if (!map || !boss) return;
    std::string place = map->GetWorldMapName();
    // Position 0 means that no tile is given; then only the map is named.
    const std::string part = position != 0 ? map->NameAt(PackedValues::TileOf(position)) : "";
    // The part is added only if it says something new: map "A" with part "B" gives "A B", but a
    // part that is also called "A" gives just "A".
    if (!part.empty() && part != place) place += " " + part;
    std::string text =
        ReplaceAll(Words("ChatMsg_AppearBoss"), "&Color1&", TextColours::Get_enum_TextColor(enum_TextColor::White));
    // The second colour mark is just removed here, since a boss has no grade to colour.
    text = ReplaceAll(ReplaceAll(text, "&Color2&", ""), "@", place);
    text = ReplaceAll(text, "$", boss->GetNPCName());
    ShowOrToast({.Text = text, .fWait = 10, .fWaitL = 15});
}
} // namespace

void SocialPackets::OnChat_System_New(const SP_Chat_System& packet) {
    // This mode silences both the prizes and the bosses.
    if (Game().bOperator[OperatorMode::WithoutNames]) return;
    // The number may be one that the enum doesn't list; the search below then finds no row and the
    // news is dropped.
    const MessageKind kind{packet.iSystemType};
    // For a boss, the two numbers are the map and the tile.
    if (kind == MessageKind::MonsterAppear)
        return TellOfBoss(packet.uIndex, static_cast<int>(packet.uVar1), packet.uVar2);
    const auto* news = std::ranges::find(luckNews, kind, &LuckNews::Kind);
    if (news == std::end(luckNews)) return;
    // For a prize, uVar1 holds the item's steps, and uVar2 says whether it is bound: any value but
    // 0 means yes.
    const int steps = static_cast<int>(packet.uVar1);
    const std::optional<Drawn> prize = PrizeOf(*news, packet.uIndex, packet.uVar2 != 0, steps);
    if (prize) TellInChat(enum_ChatType::BroadCast, WordsOf(*news, *prize, packet.name, steps));
}

// --- Notices

void SocialPackets::ReceiveServerErrorNotice(const SP_Server_ErrorNotice& packet) {
    using Bits = SP_Server_ErrorNotice;
    // The bits are independent of each other: IsBad together with AsBanner gives a banner and, if
    // that can't be shown, a toast for bad news.
    const auto has = [&](uint32_t bit) { return (packet.dwBitMsgType & bit) != 0; };
    const bool isBad = has(Bits::IsBad);
    // Done before the text is looked at, so a notice without words still ends the requests.
    if (has(Bits::EndsRequests)) Requests::EndAll(RequestEnd::Refused);
    const std::string text = Localization::Say(packet.ServerMsg.Text());
    if (text.empty()) return;
    // If the text has been shown to somebody who is signing in, it appears neither as a banner nor
    // as a toast.
    if (!GameScreen::TellWhoSignsIn(text)) {
        if (has(Bits::AsBanner))
            ShowOrToast({.Text = text, .IsCelebrated = has(Bits::Celebrates)}, !isBad);
        else
            GameScreen::Toast(text, !isBad);
    }
    if (has(Bits::ClosesMarket)) MarketAnswers::CloseMarket();
}

static const Receives<&SocialPackets::ReceiveServerErrorNotice> systemMessagesMessages;
