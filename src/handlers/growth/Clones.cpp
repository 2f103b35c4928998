// The player's clones: their state, what they have gathered, and their settings.
#include "handlers/growth/GrowthPackets.h"

#include "engine/Log.h"
#include "game/Localization.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/SocialRecords.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "protocol/Growth.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/clones/CloneAnswers.h"

namespace {
// Makes a new object for each entry, so records handed out from an earlier list aren't changed by
// a later one. The name goes through the localization; the other values are taken over as they
// are.
std::shared_ptr<CloneInfo> MakeClone(const stCloneInfo& wire) {
    auto clone = std::make_shared<CloneInfo>();
    clone->i32CloneArrayToUser = wire.i32CloneArrayToUser;
    clone->i32SummonStartTimestamp = wire.i32SummonStartTimestamp;
    clone->i32SummonEndTimestamp = wire.i32SummonEndTimestamp;
    clone->i32SummonCoolTimestamp = wire.i32SummonCoolTimestamp;
    clone->strCloneName = Localization::Say(wire.strCloneName.Text());
    clone->i32CloneMAXHP = wire.i32MaxHp;
    clone->i32CloneCurHP = wire.i32CurrentHp;
    clone->i32CloneMAXMP = wire.i32MaxMp;
    clone->i32CloneCurMP = wire.i32CurrentMp;
    clone->eCloneSummonState = static_cast<ENUM_CLONE_SUMMON_STATE>(wire.eCloneSummonState);
    return clone;
}

void KeepSetting(int place, const stCloneSetting& wire) {
    // Ensure creates the place if needed, with a null pointer that is then filled. An existing
    // object is overwritten instead of replaced, so whoever shares it sees the new values.
    auto& setting = Game()._Dic_CloneSetting.Ensure(place);
    if (!setting) setting = std::make_shared<CloneSetting>();
    setting->DataCopy(wire);
}
} // namespace

void GrowthPackets::ReceiveCloneSummon(const SP_CLONE_SUMMON_PROCESS& packet) {
    if (packet.i32Result != 0) return TellInRed(packet.i32Result);
    // The clones are asked for after each success, whatever its type. The list below holds only
    // their numbers on the field.
    CloneAnswers::AskForClones();
    // If clone 501 comes twice, it is still in the list once, and when it falls or goes it is
    // removed. Other types leave the list alone.
    auto& clones = Game()._List_CloneUnique;
    if (packet.i32Type == packet.HasFallen || packet.i32Type == packet.HasGone)
        clones.Remove(packet.ui32FieldUnique);
    else if (packet.i32Type == packet.HasCome && !clones.Contains(packet.ui32FieldUnique))
        clones.Add(packet.ui32FieldUnique);
}

void GrowthPackets::ReceiveCloneInfoList(const SP_CLONE_INFO_LIST& packet) {
    // Places without a clone are sent too and have this number as their owner's place.
    constexpr int EmptyPlace = -1;
    auto& clones = Game()._Dic_CloneInfo;
    clones.Clear();
    // The key is the position in the message, so gaps stay: with position 1 empty, the keys are 0
    // and 2. ReceiveCloneName looks clones up by the same key.
    for (int i = 0; i < packet.stCloneList.Count(); ++i)
        if (packet.stCloneList[i].i32CloneArrayToUser != EmptyPlace) clones.Add(i, MakeClone(packet.stCloneList[i]));
    // The flag is read and reset in one step. Only the first list after it was set gets true;
    // later lists get false until it is set again.
    CloneAnswers::ShowClones(std::exchange(Game()._bOpenCall, false));
}

// --- Gathered items, experience and coins

void GrowthPackets::ReceiveUpdateCloneInven(const SP_UPDATE_CLONE_INVEN& packet) {
    GameMain& game = Game();
    game._i32CloneGetExp = packet.i32Exp;
    game._i32CloneGetCoin = packet.i32Coin;
    // The message has everything gathered so far, so the old items are dropped first. An item that
    // the client's table doesn't know is left out of the new list.
    game._Dic_CloneItemList.Clear();
    for (const ItemInfo_New& item : packet.stCloneItemList)
        if (Items().Find(item.iIndex))
            game._Dic_CloneItemList.Set(item.i64unique, std::make_shared<ItemLiveData_New>(item));
    News::Tell(Refresh::CloneThings);
}

void GrowthPackets::ReceiveCloneInsertInven(const SP_INSERT_CLONE_INVEN& packet) {
    const ItemInfo_New& item = packet.stCloneItemList;
    // An item without a row in the client's table is ignored, and then no news is sent either.
    if (!Items().Find(item.iIndex)) return;
    const auto gathered = std::make_shared<ItemLiveData_New>(item);
    // The unique number decides whether this is a new item. One that is held already is copied
    // into its existing object, so others who share that object see the change, and it doesn't
    // appear twice.
    if (const auto held = Game()._Dic_CloneItemList.Get(item.i64unique))
        held->Copy(*gathered);
    else
        Game()._Dic_CloneItemList.Set(item.i64unique, gathered);
    News::Tell(Refresh::CloneThings);
}

void GrowthPackets::ReceiveCloneUpdateExpCoin(const SP_UPDATE_CLONE_EXPCOIN& packet) {
    // Both numbers are totals and replace the old ones. With 100 experience held and 150 in the
    // message, the result is 150 and not 250.
    Game()._i32CloneGetExp = packet.i32Exp;
    Game()._i32CloneGetCoin = packet.i32Coin;
    News::Tell(Refresh::CloneThings);
}

// The items themselves come in other messages.
void GrowthPackets::ReceiveCloneInvenTradeItem(const SP_CLONE_INVEN_TRADE_ITEM& packet) {
    // A failure goes only to the log here and isn't told to the player. The plus makes a temporary
    // number of the field, so the log gets no reference into the packet.
    if (packet.i32Result != 0)
        Log::Info("SP_CLONE_INVEN_TRADE_ITEM : {}", +packet.i32Result);
    else
        CloneAnswers::AskForRest();
}

// --- Names, settings, places

void GrowthPackets::ReceiveCloneName(const SP_UPDATE_CLONE_NAME& packet) {
    if (packet.i32Result != 0) return TellInRed(packet.i32Result);
    // A clone that isn't in the list is skipped, but the news is sent all the same.
    if (const auto clone = Game()._Dic_CloneInfo.Get(packet.i32CloneIndex)) clone->strCloneName = packet.strName;
    News::Tell(Refresh::CloneThings);
}

void GrowthPackets::ReceiveCloneAllSetting(const SP_UPDATE_CLONE_SETTING_INFO& packet) {
    // After the clearing, KeepSetting finds no old objects and makes a new one for each place.
    Game()._Dic_CloneSetting.Clear();
    for (int i = 0; i < packet.stCloneSetting.Count(); ++i) KeepSetting(i, packet.stCloneSetting[i]);
    News::Tell(Refresh::CloneSettings);
}

void GrowthPackets::ReceiveCloneSetting(const SP_UPDATE_CLONE_SETTING& packet) {
    if (packet.i32Result != 0) return TellInRed(packet.i32Result);
    // The index has to count from 0, like the positions under which ReceiveCloneAllSetting stores
    // the settings. A single setting keeps the object that is there.
    KeepSetting(packet.i32CloneIndex, packet.stCloneSetting);
    News::Tell(Refresh::CloneSettings);
}

void GrowthPackets::ReceiveCloneAdd(const SP_OPEN_CLONE_COUNT& packet) {
    // If it has worked, the next list of clones has the new place.
    if (packet.i32Result != 0) TellInRed(packet.i32Result);
}

static const Receives<&GrowthPackets::ReceiveCloneSummon, &GrowthPackets::ReceiveCloneInfoList,
                      &GrowthPackets::ReceiveUpdateCloneInven, &GrowthPackets::ReceiveCloneInsertInven,
                      &GrowthPackets::ReceiveCloneUpdateExpCoin, &GrowthPackets::ReceiveCloneInvenTradeItem,
                      &GrowthPackets::ReceiveCloneName, &GrowthPackets::ReceiveCloneAllSetting,
                      &GrowthPackets::ReceiveCloneSetting, &GrowthPackets::ReceiveCloneAdd>
    clonesMessages;
