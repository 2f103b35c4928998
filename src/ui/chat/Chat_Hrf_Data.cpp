/*
 * Makes the links in chat messages: their text on the screen, what a click does, and how they are
 * sent. A link's text carries its key, whose low bits tell the type; Find uses them to pick the
 * dictionary of UIManager in which the link is kept. Items and players' positions can be found
 * this way, while places of the warp table have key 0 and can't. An item is sent with its item
 * data and a place with its map and tile; SendWithout sends the bare text.
 */
#include "ui/chat/Chat_Hrf_Data.h"

#include "engine/Random.h"
#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/PackedValues.h"
#include "protocol/Social.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"

using enum enum_HrfType;

// Key 0 is stored as an empty text, for which MakeHrf later puts in BaseKey. The blue is a default
// that items replace with the colour of their rank.
Chat_Hrf_Data::Chat_Hrf_Data(::enum_HrfType type, uint32_t key)
    : _Str_HrfRink(key != 0 ? std::to_string(key) : ""), enum_HrfType_(type),
      HyperRinkColor(
          TextColours::GetColorByHexadecimal(TextColours::Get_enum_TextColor(enum_TextColor::HyperLink_Blue))) {}

void Chat_Hrf_Data::ClickLink() {
    Log::Info("Click_Str_HrfRink");
}

void Chat_Hrf_Data::SendWithout(const std::string& text, int channel, uint32_t whisperTo) {
    constexpr uint32_t Nowhere = 0;
    Game().networkMain->SendChat(text, channel, whisperTo, Nowhere, 0, 0);
}

std::string Chat_Hrf_Data::ColoredScreenString() {
    return TextColours::RichTextColor(HyperRinkColor, GetScreenString());
}
std::string Chat_Hrf_Data::ScreenStringOf(uint32_t key) {
    const std::shared_ptr<Chat_Hrf_Data> link = Find(key);
    return link ? link->ColoredScreenString() : "";
}

// --- Keys

constexpr int TypeKeyRangeBit = 4; // the number of bits at the low end

// Puts a random number above the four bits of the type: number 5 and type 2 give 5 * 16 + 2 = 82,
// and 82 & 15 gives back 2. A type must therefore be below 16. Since the number is at least 1, a
// finished key is never 0, which is kept for failure and for no link.
uint32_t Chat_Hrf_Data::MakeRandomKey(::enum_HrfType type) {
    constexpr int KeyRangeBit = 27, MostTries = 10000;
    for (int tries = 0; tries < MostTries; ++tries) {
        const uint32_t key =
            static_cast<uint32_t>(Random::Range(1, 1 << KeyRangeBit)) << TypeKeyRangeBit | static_cast<uint32_t>(type);
        // A key in use is drawn again. Find knows two types, so for the others the first key is
        // taken.
        if (!Find(key)) return key;
    }
    Log::Error("MakeKeyError");
    return 0;
}

::enum_HrfType Chat_Hrf_Data::FindEnum_HrfType(uint32_t key) {
    // Key 0 is tested on its own, so that it means Null whatever its low bits would say.
    return key == 0 ? Null : static_cast<::enum_HrfType>(key & ((1 << TypeKeyRangeBit) - 1));
}
::enum_HrfType Chat_Hrf_Data::FindEnum_HrfType(const std::string& key) {
    if (const std::optional<uint32_t> number = ParseNumber<uint32_t>(key)) return FindEnum_HrfType(*number);
    Log::Error("FindEnum_HrfType Error : {}", key);
    return Null;
}

std::shared_ptr<Chat_Hrf_Data> Chat_Hrf_Data::Find(uint32_t key) {
    const UIManager& windows = *UIManager::instance;
    // A link is found only once it is in the dictionary of its type; types without a dictionary
    // here give null.
    switch (FindEnum_HrfType(key)) {
    case PCWarp: return windows.dic_Chat_Hrf_Data_PCWarp.Get(key);
    case Item_Base: return windows.dic_Chat_Hrf_Data_item.Get(key);
    default: return nullptr;
    }
}
std::shared_ptr<Chat_Hrf_Data> Chat_Hrf_Data::FindChat_Hrf_Data_In_Uimanager(const std::string& key) {
    // Text that is no number already counts as Null, so the 0 given as a fallback isn't looked up.
    return FindEnum_HrfType(key) == Null ? nullptr : Find(ParseNumberOr<uint32_t>(key, 0));
}

std::string Chat_Hrf_Data::MakeHrf(const std::string& Str_Inside, const std::string& Key) {
    return fmt::format("<a href={}>[{}]</a>", Key.empty() ? BaseKey : Key, Str_Inside);
}

// --- Items

Chat_Hrf_Data_item::Chat_Hrf_Data_item(int Itemindex, bool ItemBoundType, int Item_UporCount, uint32_t key)
    : Chat_Hrf_Data(Item_Base, key), _ItemIndex(Itemindex), _ItemBoundType(ItemBoundType), _UpOrCount(Item_UporCount) {
    SetColorForItemIndex(Itemindex);
}
Chat_Hrf_Data_item::Chat_Hrf_Data_item(const ItemLiveData_New& LiveData, uint32_t key)
    : Chat_Hrf_Data_item(LiveData.index, LiveData.boundType, LiveData.reinforcement, key) {
    // The link keeps its own copy, so it doesn't depend on how long the caller's object lives.
    _itemLiveData = std::make_shared<ItemLiveData_New>(LiveData);
}

void Chat_Hrf_Data_item::SetColorForItemIndex(int index) {
    // An index that the table doesn't contain leaves the default blue.
    if (const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(index))
        HyperRinkColor = TextData_ItemInfo::GetColorWithRank(row->iItem_ItemRank);
}

std::string Chat_Hrf_Data_item::GetScreenString() {
    const std::string name = TextDataHolder::GetTextData_ItemInfo().GetItemName(_ItemIndex, _ItemBoundType, _UpOrCount);
    return MakeHrf(name, _Str_HrfRink);
}

void Chat_Hrf_Data_item::ClickLink() {
    Chat_Hrf_Data::ClickLink();
    const auto mode = enum_UICon_Item_DetailOpenType::BaseInfo;
    // With a copy of the item, the window gets that very item; otherwise it gets just the index,
    // the bound type and the level or count.
    if (_itemLiveData)
        UIManager::instance->UIOpen_DetailItem(_itemLiveData, mode);
    else
        UIManager::instance->UIOpen_DetailItem(_ItemIndex, _ItemBoundType, _UpOrCount, mode);
}

void Chat_Hrf_Data_item::Send(const std::string& text, int channel, uint32_t whisperTo) const {
    Game().networkMain->SendChat(GetItemInfo(), text, channel, whisperTo);
}
ItemInfo_New Chat_Hrf_Data_item::GetItemInfo() const {
    return _itemLiveData ? ItemInfo_New(*_itemLiveData) : ItemInfo_New(_ItemIndex, _UpOrCount);
}

// --- Places of the warp table

Chat_Hrf_Data_MapWarp::Chat_Hrf_Data_MapWarp(int i32WarpIndex) : Chat_Hrf_Data(Warp, 0), _i32WarpIndex(i32WarpIndex) {
    const TextData_WarpInfo& warps = TextDataHolder::GetTextData_WarpInfo();
    // An unknown index is replaced by 1. The row is then looked up again and tested, as the table
    // might not contain 1 either; the map index is then not set here.
    if (!warps.Find(_i32WarpIndex)) {
        Log::Error("Chat_Hrf_Data_MapWarp Set Error /   i32WarpIndex : {}", i32WarpIndex);
        _i32WarpIndex = 1;
    }
    if (const auto* warp = warps.Find(_i32WarpIndex)) _i32MapIndex = warp->iWarp_MapID;
}

std::string Chat_Hrf_Data_MapWarp::GetScreenString() {
    const auto* warp = TextDataHolder::GetTextData_WarpInfo().Find(_i32WarpIndex);
    // The name gets a white of its own within the brackets, while ColoredScreenString puts the
    // colour of the link around the whole.
    return MakeHrf(TextColours::RichTextColor(enum_TextColor::White, warp ? warp->GetName() : ""), _Str_HrfRink);
}

void Chat_Hrf_Data_MapWarp::ClickLink() {
    Chat_Hrf_Data::ClickLink();
    if (Game().OpenSiegeInPlaceOfMap()) return;
    // The map and the warp are captured by value, so the lambda doesn't need this link to exist
    // when it runs.
    Inform<UICon_WorldMap>(enum_UICon::UICon_WorldMap,
                           [map = _i32MapIndex, warp = _i32WarpIndex](UICon_WorldMap& window) {
                               window.Open();
                               // Some places have no map, so the window didn't open.
                               if (!window.Object().ActiveSelf()) return;
                               window.ClickLocalIcon(map);
                               window.ClickShortcutIcon(warp);
                           });
}

void Chat_Hrf_Data_MapWarp::Send(const std::string& text, int channel, uint32_t whisperTo) const {
    // Borrows a short-lived position link without a player's name, so that a place of the table is
    // sent as a map and a tile, just like a player's position.
    if (const auto* to = TextDataHolder::GetTextData_WarpInfo().Find(_i32WarpIndex))
        if (const Chat_Hrf_Data_PCWarp place("", to->WarpPoint, to->iWarp_MapID); place.CanBeShared())
            return place.Send(text, channel, whisperTo);
    SendWithout(text, channel, whisperTo); // the others can't go there
}

// --- Where players stand

Chat_Hrf_Data_PCWarp::Chat_Hrf_Data_PCWarp(const std::string& str_PCName, const Int3& tile, int MapIndex, uint32_t key)
    : Chat_Hrf_Data(PCWarp, key), _str_PCName(str_PCName), _i32TileX(static_cast<uint32_t>(tile.X)),
      _i32TileY(static_cast<uint32_t>(tile.Y)), _ui32Position(PackedValues::CombineXY(tile.X, tile.Y)),
      _i32MapIndex(static_cast<uint32_t>(MapIndex)), LocalName(GetLocalName(tile.X, tile.Y, MapIndex)),
      NeedSilver(CP_CHAT_WARP::Price) {}

// Only the maps in this list have areas with names.
std::string Chat_Hrf_Data_PCWarp::GetLocalName(int i32TileX, int i32TileY, int MapIndex) {
    // The list is text with slashes between the maps; the one written here is used if the table
    // doesn't define it.
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    const char* key = "ChatPositionMaps";
    const std::string maps = defines.Has(key) ? defines.Value(key) : "1001/1002/1003";
    if (!Split(maps, "/").Contains(std::to_string(MapIndex))) return BASELOCALNAME;
    const std::shared_ptr<MapInfo> map = Game().mapManage->GetMapInfo(MapIndex);
    const Int3 tile(i32TileX, i32TileY);
    // Even on a listed map, a tile outside its inner maps gets the base name. ClickLink relies on
    // that name to tell that a link leads nowhere.
    return map && map->InnerMapAt(tile) ? map->NameAt(tile) : BASELOCALNAME;
}

bool Chat_Hrf_Data_PCWarp::IsCanWarpPlace() const {
    return Game().mapManage->CanWarpTo(static_cast<int>(_i32MapIndex), static_cast<int>(_i32TileX),
                                       static_cast<int>(_i32TileY));
}

std::string Chat_Hrf_Data_PCWarp::GetScreenString() {
    return MakeHrf(LocalName, _Str_HrfRink);
}

void Chat_Hrf_Data_PCWarp::ClickLink() {
    Chat_Hrf_Data::ClickLink();
    // Clicks do nothing while _bIsTyping is true, or if the place has just the base name.
    if (_bIsTyping() || LocalName == BASELOCALNAME) return;
    const int silver = Game().freeDia;
    // The question is shown even if the player can't pay, since it also names the cheaper way by the map.
    if (silver < NeedSilver) ToastShortage(enum_CostType::Silver, NeedSilver, "SYSTEM.ERROR.Silver.Use.1");
    std::string note = GameMain::GetTranslationFile("UI.CHAT.PLACE.EXPLAIN", "<NAME>", PlayerText(_str_PCName));
    if (const std::string way = WayByMap(); !way.empty()) note += "\n" + way;
    // The answer comes through a callback, which holds a copy of the link and so still works if
    // the original is gone by then.
    UIManager::instance->ConfirmWin_Cost(
        {.Label = Words("UI.MonsterBook.Explain.Warp.Fee"),
         .Cost = NeedSilver,
         .Currency = enum_CostType::Silver,
         .Explanation = note},
        [link = *this](bool confirm) { link.AcceptTP(confirm); },
        GameMain::GetTranslationFile("SYSTEM.LOCAL.MOVE", "<LOCAL_NAME>", LocalName));
}

void Chat_Hrf_Data_PCWarp::Send(const std::string& text, int channel, uint32_t whisperTo) const {
    Game().networkMain->SendChat(text, channel, whisperTo, _i32MapIndex, _i32TileX, _i32TileY);
}

// A text about the nearest place to which the world map leads, usually for coins.
std::string Chat_Hrf_Data_PCWarp::WayByMap() const {
    const Vector2 place(static_cast<float>(_i32TileX), static_cast<float>(_i32TileY));
    const _TextData_WarpInfo* nearest = nullptr;
    float least = 0;
    // Looks only at Local warps on the same map, and compares straight distances in tiles.
    for (const auto* warp :
         TextDataHolder::GetTextData_WarpInfo().GetTextDatas(static_cast<int>(_i32MapIndex), {enum_WarpType::Local})) {
        // A warp with a price of 0 passes if its currency is coins; it gets a text without a price
        // below.
        if (!warp->_bIsShow_On_Ui || !warp->HasArrival() || warp->GetCostType() != enum_CostType::Coin) continue;
        const float away =
            Vector2::Distance(place, {static_cast<float>(warp->WarpPoint.X), static_cast<float>(warp->WarpPoint.Y)});
        // On a tie the earlier one stays: distances of 5, 3 and 3 pick the second.
        if (nearest && away >= least) continue;
        nearest = warp;
        least = away;
    }
    // An empty text tells ClickLink to add no line to the question.
    if (!nearest) return "";
    if (nearest->GetCost() == 0)
        return GameMain::GetTranslationFile("UI.CHAT.PLACE.BY_MAP_FREE", "<MAP_NAME>", nearest->GetName());
    return GameMain::GetTranslationFile(
        "UI.CHAT.PLACE.BY_MAP", {"<MAP_NAME>", "<COST>"},
        {nearest->GetName(), PriceLook::CostText(nearest->GetCost(), nearest->GetCostType())});
}

void Chat_Hrf_Data_PCWarp::AcceptTP(bool confirm) const {
    // Sends the tile as the single number that the constructor packed, unlike Send, which passes X
    // and Y apart. Declining sends nothing.
    if (confirm) Game().networkMain->SendChatPCWarp(_ui32Position, _i32MapIndex);
}
