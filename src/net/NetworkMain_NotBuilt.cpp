// Requests that are not written yet; a written one takes the place of its entry here.
#include "net/NetworkMain.h"

#include "engine/NotBuilt.h"
#include "protocol/Structures.h"

// Gives the linker a fallback body for NetworkMain member functions, so callers compile and link
// before the real bodies exist. Each body passes its own qualified name to NotBuilt and reads none
// of its arguments, so no request data is used and no NetworkMain state is touched here. The weak
// attribute settles which body runs: an ordinary definition with the same signature in another
// linked object file wins, and without one the call lands here. The choice is made separately for
// each signature at link time, so the entries do not depend on each other or on any call order.
[[gnu::weak]] void NetworkMain::Attack(const Ref<Clickable>&) {
    // The name is a hand-written literal, not derived from the function, so renaming an entry
    // means changing the signature and this text together. The compiler does not notice when the
    // two disagree.
    NotBuilt("NetworkMain::Attack");
}
// Without the weak attribute, a second definition of the same function elsewhere would stop the
// link with a duplicate symbol error. With it, the two can coexist, and this entry may stay in
// place while the real one is being added.
[[gnu::weak]] void NetworkMain::SkillLearn(int) {
    NotBuilt("NetworkMain::SkillLearn");
}
// The parameter types are part of the linker symbol even though the parameters have no names. A
// replacement declared with int64_t in place of uint64_t would be a different overload and would
// leave this body in use. A change here also has to match the declaration in the class, or the
// file does not compile.
[[gnu::weak]] void NetworkMain::ItemUpgrade(uint64_t, uint64_t, int) {
    NotBuilt("NetworkMain::ItemUpgrade");
}
// Take care if the replacement goes into a static library. A linker does not normally pull in an
// archive member just to replace a weak definition it already has, so this body can stay in use.
// An object file linked directly does not have that problem.
[[gnu::weak]] void NetworkMain::ItemLock(uint64_t) {
    NotBuilt("NetworkMain::ItemLock");
}
// The list arrives by const reference, so the call copies neither the list nor the Ref handles in
// it. The caller keeps ownership, and a body that needs the items after returning must take its
// own copy.
[[gnu::weak]] void NetworkMain::ItemMake(int, int, const List<Ref<ListItem_MakeItem>>&) {
    NotBuilt("NetworkMain::ItemMake");
}
// An empty list gets the same treatment as a full one, because the argument is not looked at
// before NotBuilt is called. A written version has to decide for itself what an empty list means.
[[gnu::weak]] void NetworkMain::EightStoneCombine(const List<int>&) {
    NotBuilt("NetworkMain::EightStoneCombine");
}
[[gnu::weak]] void NetworkMain::EightStoneRegist(int, const List<int>&) {
    NotBuilt("NetworkMain::EightStoneRegist");
}
// Both parameters are plain int, so the compiler accepts a call with the two values swapped. The
// order in the class declaration is the only guide, here and in the other entries that take
// several ints.
[[gnu::weak]] void NetworkMain::QuickSlotAuto(int, int) {
    NotBuilt("NetworkMain::QuickSlotAuto");
}
[[gnu::weak]] void NetworkMain::SaveSetting() {
    NotBuilt("NetworkMain::SaveSetting");
}
// Despite the name there is no loop or timer in this body. One call gives one NotBuilt call, so a
// caller that runs it repeatedly reaches NotBuilt just as often.
[[gnu::weak]] void NetworkMain::WeightCheck_Loop() {
    NotBuilt("NetworkMain::WeightCheck_Loop");
}
[[gnu::weak]] void NetworkMain::RequestShopAutoList() {
    NotBuilt("NetworkMain::RequestShopAutoList");
}
// Overload for a single purchase; another one further down takes a List of the same structure. The
// type of the third argument picks between them, and each has its own symbol, so writing one
// leaves the other on its fallback. The leading :: makes the lookup start at global scope, so a
// member type of the same name could not be picked by accident.
[[gnu::weak]] void NetworkMain::NpcShopBuy_New(int, uint32_t, const ::ItemShopBuy&) {
    NotBuilt("NetworkMain::NpcShopBuy_New");
}
// Unlike the buying call, selling has only the list form here, so a single sale has to be passed
// as a list with one element.
[[gnu::weak]] void NetworkMain::NpcShopSell_New(int, const List<::ItemShopSell>&) {
    NotBuilt("NetworkMain::NpcShopSell_New");
}
// List form of the transfer; the overload taking one ItemStorageSlot stands much further down.
// Keep the two in step when the meaning of the leading int changes, since both take it in the same
// position.
[[gnu::weak]] void NetworkMain::WarehouseTrade(int, const List<::ItemStorageSlot>&) {
    NotBuilt("NetworkMain::WarehouseTrade");
}
[[gnu::weak]] void NetworkMain::BuyCashShop(int, int, int) {
    NotBuilt("NetworkMain::BuyCashShop");
}
[[gnu::weak]] void NetworkMain::GetCashShopLockerList() {
    NotBuilt("NetworkMain::GetCashShopLockerList");
}
[[gnu::weak]] void NetworkMain::CashShopLockerOut(uint32_t, int) {
    NotBuilt("NetworkMain::CashShopLockerOut");
}
// The signature has 26 parameters, with 13 uint8_t values in a row, so two swapped arguments in
// that run compile without complaint. Wider values are cut to eight bits on the way in: 256
// arrives as 0 and 300 as 44. Check the range before the call, because the body cannot tell
// afterwards that anything was lost.
[[gnu::weak]] void NetworkMain::ExchangeProcess_New(int, const std::string&, uint16_t, uint16_t, uint8_t, uint8_t,
                                                    uint8_t, uint8_t, uint8_t, uint8_t, uint8_t, uint8_t, uint8_t,
                                                    uint8_t, uint8_t, uint8_t, uint8_t, int, uint32_t, int, uint64_t,
                                                    int, uint32_t, int, int, const std::string&) {
    NotBuilt("NetworkMain::ExchangeProcess_New");
}
// This is a separate function and not an overload of ExchangeProcess_New, so each needs its own
// body. Here four uint16_t values come before a single uint8_t. A value above 65535 wraps in the
// 16-bit ones: 70000 arrives as 4464.
[[gnu::weak]] void NetworkMain::ExchangeProcess(int, const std::string&, uint16_t, uint16_t, uint16_t, uint16_t,
                                                uint8_t, int, uint32_t, int, uint64_t, int, uint32_t) {
    NotBuilt("NetworkMain::ExchangeProcess");
}
// The uint32_t comes first and three ints follow. A negative int passed in the first place
// converts silently, so -1 would arrive as 4294967295.
[[gnu::weak]] void NetworkMain::Party(uint32_t, int, int, int, const std::string&) {
    NotBuilt("NetworkMain::Party");
}
[[gnu::weak]] void NetworkMain::PartyTarget(uint32_t) {
    NotBuilt("NetworkMain::PartyTarget");
}
// The function returns void, so the caller gets no list back from the call itself. The same holds
// for the other list requests here, and code that needs the data cannot simply read it on the next
// line.
[[gnu::weak]] void NetworkMain::GetMunpaList(int, int, const std::string&) {
    NotBuilt("NetworkMain::GetMunpaList");
}
[[gnu::weak]] void NetworkMain::GetMunpaMemberList() {
    NotBuilt("NetworkMain::GetMunpaMemberList");
}
[[gnu::weak]] void NetworkMain::GetMunpaRequestList() {
    NotBuilt("NetworkMain::GetMunpaRequestList");
}
[[gnu::weak]] void NetworkMain::MunpaIntroView(uint32_t) {
    NotBuilt("NetworkMain::MunpaIntroView");
}
// Has the same parameter types in the same order as Party, so a call meant for one also compiles
// against the other. Only the name tells them apart.
[[gnu::weak]] void NetworkMain::MunpaProcess(uint32_t, int, int, int, const std::string&) {
    NotBuilt("NetworkMain::MunpaProcess");
}
// The first two parameters are both strings, so swapping them is not a compile error. The symbol
// data comes as a const reference to a structure the caller owns, which only has to stay alive for
// the duration of the call.
[[gnu::weak]] void NetworkMain::MunpaFoundation(const std::string&, const std::string&, const stMunpaSymbolInfo&, int,
                                                uint32_t) {
    NotBuilt("NetworkMain::MunpaFoundation");
}
[[gnu::weak]] void NetworkMain::GetMunpaInfo(int) {
    NotBuilt("NetworkMain::GetMunpaInfo");
}
[[gnu::weak]] void NetworkMain::MunpaIntroNotice(int, const std::string&) {
    NotBuilt("NetworkMain::MunpaIntroNotice");
}
[[gnu::weak]] void NetworkMain::GetMunpaHistory() {
    NotBuilt("NetworkMain::GetMunpaHistory");
}
// The last parameter is a bool, and an int converts to it silently: 0 becomes false and any other
// number becomes true. An extra count or index passed there would lose its value.
[[gnu::weak]] void NetworkMain::QuestProcess(int, int, uint32_t, int, bool) {
    NotBuilt("NetworkMain::QuestProcess");
}
[[gnu::weak]] void NetworkMain::UIWarp(int) {
    NotBuilt("NetworkMain::UIWarp");
}
[[gnu::weak]] void NetworkMain::Resurrection(int) {
    NotBuilt("NetworkMain::Resurrection");
}
[[gnu::weak]] void NetworkMain::GetRestoreData() {
    NotBuilt("NetworkMain::GetRestoreData");
}
// Differs from RestoreExp only in the width of the middle value, 64 bits here and 32 bits there. A
// 64-bit value handed to RestoreExp would keep just its low half.
[[gnu::weak]] void NetworkMain::RestoreItem(int, uint64_t, bool) {
    NotBuilt("NetworkMain::RestoreItem");
}
[[gnu::weak]] void NetworkMain::RestoreExp(int, uint32_t, bool) {
    NotBuilt("NetworkMain::RestoreExp");
}
[[gnu::weak]] void NetworkMain::GetMailList() {
    NotBuilt("NetworkMain::GetMailList");
}
[[gnu::weak]] void NetworkMain::GetNoteList() {
    NotBuilt("NetworkMain::GetNoteList");
}
[[gnu::weak]] void NetworkMain::GetMail(uint32_t, int) {
    NotBuilt("NetworkMain::GetMail");
}
// Three strings follow the int, and their order is checked by nothing but the caller's care.
[[gnu::weak]] void NetworkMain::NoteSend(int, const std::string&, const std::string&, const std::string&) {
    NotBuilt("NetworkMain::NoteSend");
}
[[gnu::weak]] void NetworkMain::NoteRead(uint32_t) {
    NotBuilt("NetworkMain::NoteRead");
}
[[gnu::weak]] void NetworkMain::NoteDel(uint32_t) {
    NotBuilt("NetworkMain::NoteDel");
}
// AllNoteDel and AllNoteDelete take the same list type but are two functions with two symbols.
// Writing one does nothing for callers of the other, so look at which name the caller uses before
// replacing an entry.
[[gnu::weak]] void NetworkMain::AllNoteDel(const List<uint32_t>&) {
    NotBuilt("NetworkMain::AllNoteDel");
}
[[gnu::weak]] void NetworkMain::AllNoteDelete(const List<uint32_t>&) {
    NotBuilt("NetworkMain::AllNoteDelete");
}
[[gnu::weak]] void NetworkMain::AllNoteRead(const List<uint32_t>&) {
    NotBuilt("NetworkMain::AllNoteRead");
}
[[gnu::weak]] void NetworkMain::GetBlockList() {
    NotBuilt("NetworkMain::GetBlockList");
}
[[gnu::weak]] void NetworkMain::UserBlock(const std::string&, int, uint32_t) {
    NotBuilt("NetworkMain::UserBlock");
}
[[gnu::weak]] void NetworkMain::GetFriendList() {
    NotBuilt("NetworkMain::GetFriendList");
}
// FriendOrAlert, further down, has the same parameter list. The suffix makes this a separate
// symbol, so a body written for one name is not picked up by calls to the other.
[[gnu::weak]] void NetworkMain::FriendOrAlert_New(const std::string&, int, uint32_t) {
    NotBuilt("NetworkMain::FriendOrAlert_New");
}
[[gnu::weak]] void NetworkMain::GetEventList() {
    NotBuilt("NetworkMain::GetEventList");
}
[[gnu::weak]] void NetworkMain::EventReward(int, int, uint32_t) {
    NotBuilt("NetworkMain::EventReward");
}
[[gnu::weak]] void NetworkMain::EventAttendAccept() {
    NotBuilt("NetworkMain::EventAttendAccept");
}
[[gnu::weak]] void NetworkMain::AttendCheck() {
    NotBuilt("NetworkMain::AttendCheck");
}
// Takes exactly the same parameters as RestoreEventProcess, so changing a call from one to the
// other needs only the name. Nothing in this body waits; it calls NotBuilt and returns if NotBuilt
// does.
[[gnu::weak]] void NetworkMain::RestoreEventProcess_Wait(int, uint16_t, uint16_t, int, uint64_t) {
    NotBuilt("NetworkMain::RestoreEventProcess_Wait");
}
[[gnu::weak]] void NetworkMain::RestoreEventProcess(int, uint16_t, uint16_t, int, uint64_t) {
    NotBuilt("NetworkMain::RestoreEventProcess");
}
[[gnu::weak]] void NetworkMain::SendAuction(uint32_t) {
    NotBuilt("NetworkMain::SendAuction");
}
[[gnu::weak]] void NetworkMain::GetCashShopInfo(int) {
    NotBuilt("NetworkMain::GetCashShopInfo");
}
// One of two overloads told apart by the number of arguments: IncreaceInven(5) comes here and
// IncreaceInven(5, 1) goes to the next one.
[[gnu::weak]] void NetworkMain::IncreaceInven(int) {
    NotBuilt("NetworkMain::IncreaceInven");
}
[[gnu::weak]] void NetworkMain::IncreaceInven(int, int) {
    // Same text as in the one-argument overload, so the name handed to NotBuilt does not show
    // which of the two was called. The other overloaded names here share that limit.
    NotBuilt("NetworkMain::IncreaceInven");
}
[[gnu::weak]] void NetworkMain::CashConfirm(int) {
    NotBuilt("NetworkMain::CashConfirm");
}
[[gnu::weak]] void NetworkMain::Coupon(const std::string&) {
    NotBuilt("NetworkMain::Coupon");
}
[[gnu::weak]] void NetworkMain::UpdateServerState() {
    NotBuilt("NetworkMain::UpdateServerState");
}
[[gnu::weak]] void NetworkMain::SendTimeStampRequest() {
    NotBuilt("NetworkMain::SendTimeStampRequest");
}
[[gnu::weak]] void NetworkMain::GetKillingBookList(uint32_t) {
    NotBuilt("NetworkMain::GetKillingBookList");
}
// Both SetPKMsg overloads take four arguments, and the second one decides. A string literal there
// selects this version, because pointer to bool is a built-in conversion and ranks above building
// a std::string. So SetPKMsg(true, "a", "b", "c") comes here with the second value true and "a" is
// lost.
[[gnu::weak]] void NetworkMain::SetPKMsg(bool, bool, const std::string&, const std::string&) {
    NotBuilt("NetworkMain::SetPKMsg");
}
// To reach this overload the second argument has to be a std::string already, for example
// std::string("a"). With that, no conversion to bool exists and the other overload drops out.
[[gnu::weak]] void NetworkMain::SetPKMsg(bool, const std::string&, const std::string&, const std::string&) {
    NotBuilt("NetworkMain::SetPKMsg");
}
// The three-argument form; the one-argument form below is a separate symbol and needs its own
// body. A default value on the last two parameters would make a one-argument call with an int
// prefer this version.
[[gnu::weak]] void NetworkMain::KillingRevenge(int, uint32_t, uint32_t) {
    NotBuilt("NetworkMain::KillingRevenge");
}
[[gnu::weak]] void NetworkMain::KillingRevenge(uint32_t) {
    NotBuilt("NetworkMain::KillingRevenge");
}
[[gnu::weak]] void NetworkMain::GetDungeonInfo() {
    NotBuilt("NetworkMain::GetDungeonInfo");
}
[[gnu::weak]] void NetworkMain::DungeonStart(int, int) {
    NotBuilt("NetworkMain::DungeonStart");
}
[[gnu::weak]] void NetworkMain::DungeonOut() {
    NotBuilt("NetworkMain::DungeonOut");
}
[[gnu::weak]] void NetworkMain::MainPotionRegist(int) {
    NotBuilt("NetworkMain::MainPotionRegist");
}
[[gnu::weak]] void NetworkMain::BujeogAutoUse(int) {
    NotBuilt("NetworkMain::BujeogAutoUse");
}
[[gnu::weak]] void NetworkMain::NpcBuff(int, uint32_t) {
    NotBuilt("NetworkMain::NpcBuff");
}
[[gnu::weak]] void NetworkMain::SendQuizMove(int) {
    NotBuilt("NetworkMain::SendQuizMove");
}
[[gnu::weak]] void NetworkMain::SendTrainingInfo() {
    NotBuilt("NetworkMain::SendTrainingInfo");
}
[[gnu::weak]] void NetworkMain::SendTrainingTry(int, int) {
    NotBuilt("NetworkMain::SendTrainingTry");
}
// One of four entries here that return a value. A caller sees a result at once, so it may take a
// branch on it although no request was made.
[[gnu::weak]] bool NetworkMain::MunpaAlliance(uint32_t, int, const std::string&) {
    NotBuilt("NetworkMain::MunpaAlliance");
    // Empty braces give false for bool. Some return is required, since running off the end of a
    // function that returns a value is undefined behaviour if NotBuilt comes back.
    return {};
}
[[gnu::weak]] void NetworkMain::GetCastleInfo() {
    NotBuilt("NetworkMain::GetCastleInfo");
}
[[gnu::weak]] void NetworkMain::GetCastleChallengeInfo(int) {
    NotBuilt("NetworkMain::GetCastleChallengeInfo");
}
[[gnu::weak]] void NetworkMain::CastleProcess() {
    NotBuilt("NetworkMain::CastleProcess");
}
// The suffix is part of the name, so this is not an overload of the CastleProcess above, which
// takes no arguments. The third parameter is 64 bits wide, so amounts above 2147483647 pass
// through it whole.
[[gnu::weak]] void NetworkMain::CastleProcess_2914kM(int, int, int64_t, int, uint32_t) {
    NotBuilt("NetworkMain::CastleProcess_2914kM");
}
[[gnu::weak]] void NetworkMain::GetCastleUpgradeInfo(int) {
    NotBuilt("NetworkMain::GetCastleUpgradeInfo");
}
[[gnu::weak]] void NetworkMain::GetMercenaryList(int) {
    NotBuilt("NetworkMain::GetMercenaryList");
}
[[gnu::weak]] void NetworkMain::GetMercenaryRecruitList() {
    NotBuilt("NetworkMain::GetMercenaryRecruitList");
}
[[gnu::weak]] void NetworkMain::GetMercenaryRewardList(int) {
    NotBuilt("NetworkMain::GetMercenaryRewardList");
}
[[gnu::weak]] void NetworkMain::GetMercenaryRequestList(int) {
    NotBuilt("NetworkMain::GetMercenaryRequestList");
}
[[gnu::weak]] void NetworkMain::Tax() {
    NotBuilt("NetworkMain::Tax");
}
[[gnu::weak]] void NetworkMain::GetDogamInfo() {
    NotBuilt("NetworkMain::GetDogamInfo");
}
// The third value is 32 bits wide here but 64 bits in SuJibRegist. Passing a 64-bit number keeps
// only the low half: 4294967301 would arrive as 5.
[[gnu::weak]] void NetworkMain::DogamRegist(int, int, uint32_t) {
    NotBuilt("NetworkMain::DogamRegist");
}
[[gnu::weak]] void NetworkMain::GetSuJibInfo() {
    NotBuilt("NetworkMain::GetSuJibInfo");
}
[[gnu::weak]] void NetworkMain::SuJibRegist(int, int, uint64_t) {
    NotBuilt("NetworkMain::SuJibRegist");
}
[[gnu::weak]] void NetworkMain::SinSu_Combine(const List<int>&, int) {
    NotBuilt("NetworkMain::SinSu_Combine");
}
[[gnu::weak]] void NetworkMain::SinSung_Enchant(int, int, uint64_t, int) {
    NotBuilt("NetworkMain::SinSung_Enchant");
}
// Both values are passed as int, while SinSung_Enchant above also takes a uint64_t, so the two
// argument lists cannot be reused for each other.
[[gnu::weak]] void NetworkMain::Apply_SinSung_Buyeo(int, int) {
    NotBuilt("NetworkMain::Apply_SinSung_Buyeo");
}
[[gnu::weak]] void NetworkMain::SinSu_QuickSlot(int, int, int) {
    NotBuilt("NetworkMain::SinSu_QuickSlot");
}
[[gnu::weak]] void NetworkMain::SinSu_Summon(int, int) {
    NotBuilt("NetworkMain::SinSu_Summon");
}
[[gnu::weak]] void NetworkMain::RequestMySelectSuho() {
    NotBuilt("NetworkMain::RequestMySelectSuho");
}
[[gnu::weak]] void NetworkMain::SendGyeongMaekList() {
    NotBuilt("NetworkMain::SendGyeongMaekList");
}
[[gnu::weak]] void NetworkMain::SendGyeongMaekOpen(int, int, int) {
    NotBuilt("NetworkMain::SendGyeongMaekOpen");
}
// Only a reference to the list is passed, so the Ref handles inside keep their counts unchanged
// while this body runs.
[[gnu::weak]] void NetworkMain::SendRelicHunnap(const List<Ref<ListItem_RelicOblation>>&) {
    NotBuilt("NetworkMain::SendRelicHunnap");
}
[[gnu::weak]] bool NetworkMain::UpdateTimeCheck(enum_DataType) {
    NotBuilt("NetworkMain::UpdateTimeCheck");
    // The caller gets false for whatever enum_DataType it asks about. Code that waits for true
    // from this check will not get it until a written body replaces this one.
    return {};
}
// The second parameter is taken by value, so its type has to be complete at this point, not just
// forward declared. The includes at the top must keep providing it.
[[gnu::weak]] uint32_t NetworkMain::ApartDetail(uint32_t, detailApart) {
    NotBuilt("NetworkMain::ApartDetail");
    // Gives 0 for uint32_t, whatever was passed in. A caller that divides by the result or uses it
    // as a key has to expect zero.
    return {};
}
[[gnu::weak]] std::string NetworkMain::GetBasicName(const std::string&) {
    NotBuilt("NetworkMain::GetBasicName");
    // Builds an empty std::string and not a copy of the argument, so a caller that shows the
    // result gets blank text in place of the name it passed.
    return {};
}
[[gnu::weak]] void NetworkMain::FriendOrAlert(const std::string&, int, uint32_t) {
    NotBuilt("NetworkMain::FriendOrAlert");
}
// Two bools are followed by three ints, and the two types convert into each other silently.
// Shifting the arguments by one place therefore compiles, with 7 turning into true or true into 1.
[[gnu::weak]] void NetworkMain::ShortOverLapIndexConfirmRecive(bool, bool, int, int, int, const std::string&) {
    NotBuilt("NetworkMain::ShortOverLapIndexConfirmRecive");
}
[[gnu::weak]] void NetworkMain::RequestMyCampInfo(int) {
    NotBuilt("NetworkMain::RequestMyCampInfo");
}
[[gnu::weak]] void NetworkMain::SendPartyDungeon(int, int) {
    NotBuilt("NetworkMain::SendPartyDungeon");
}
[[gnu::weak]] void NetworkMain::PartyDungeon_Setting(int, int) {
    NotBuilt("NetworkMain::PartyDungeon_Setting");
}
[[gnu::weak]] void NetworkMain::PartyDungeon_Start() {
    NotBuilt("NetworkMain::PartyDungeon_Start");
}
[[gnu::weak]] void NetworkMain::PartyDungeon_Cancle() {
    NotBuilt("NetworkMain::PartyDungeon_Cancle");
}
[[gnu::weak]] void NetworkMain::PartyDungeon_Reward(int) {
    NotBuilt("NetworkMain::PartyDungeon_Reward");
}
[[gnu::weak]] void NetworkMain::PartyDungeonResurrcetion() {
    NotBuilt("NetworkMain::PartyDungeonResurrcetion");
}
[[gnu::weak]] void NetworkMain::Daily_Dungeon_Info() {
    NotBuilt("NetworkMain::Daily_Dungeon_Info");
}
[[gnu::weak]] void NetworkMain::Daily_Dungeon_Start(int, int) {
    NotBuilt("NetworkMain::Daily_Dungeon_Start");
}
[[gnu::weak]] void NetworkMain::Daily_Dungeon_NPC_Click(int) {
    NotBuilt("NetworkMain::Daily_Dungeon_NPC_Click");
}
[[gnu::weak]] void NetworkMain::Daily_Dungeon_Out(int) {
    NotBuilt("NetworkMain::Daily_Dungeon_Out");
}
[[gnu::weak]] void NetworkMain::Daily_Dungeon_Reward() {
    NotBuilt("NetworkMain::Daily_Dungeon_Reward");
}
[[gnu::weak]] void NetworkMain::SetTowerInfo() {
    NotBuilt("NetworkMain::SetTowerInfo");
}
[[gnu::weak]] void NetworkMain::TowerEnter(int, int) {
    NotBuilt("NetworkMain::TowerEnter");
}
[[gnu::weak]] void NetworkMain::ClickSkip(int, int) {
    NotBuilt("NetworkMain::ClickSkip");
}
// Two lists of the same type stand side by side, so swapped lists compile. Nothing here compares
// their lengths; a body that walks them in pairs has to check that first.
[[gnu::weak]] void NetworkMain::SetShopAutoList(uint32_t, const List<int>&, const List<int>&) {
    NotBuilt("NetworkMain::SetShopAutoList");
}
// List form of the purchase. It shares the first two parameters with the single-item overload, so
// the third argument alone selects it.
[[gnu::weak]] void NetworkMain::NpcShopBuy_New(int, uint32_t, const List<::ItemShopBuy>&) {
    NotBuilt("NetworkMain::NpcShopBuy_New");
}
// Single-slot form of WarehouseTrade. The slot is a const reference, so it cannot be changed
// through this parameter to report a result.
[[gnu::weak]] void NetworkMain::WarehouseTrade(int, const ::ItemStorageSlot&) {
    NotBuilt("NetworkMain::WarehouseTrade");
}
// These values are signed, while ItemUpgrade and ItemLock take uint64_t. The same 64 bits survive
// the conversion, but anything above 9223372036854775807 reads as negative, so a test such as
// "greater than zero" would reject it.
[[gnu::weak]] void NetworkMain::ItemElementEnchant(int64_t, int64_t) {
    NotBuilt("NetworkMain::ItemElementEnchant");
}
[[gnu::weak]] void NetworkMain::ItemFIVE_ELEMENT_ENCHANT(int64_t, int64_t, int) {
    NotBuilt("NetworkMain::ItemFIVE_ELEMENT_ENCHANT");
}
[[gnu::weak]] void NetworkMain::FiveGem_Combine(const List<uint64_t>&, const List<int>&) {
    NotBuilt("NetworkMain::FiveGem_Combine");
}
[[gnu::weak]] void NetworkMain::Item_RingUpgrade(int64_t, int64_t) {
    NotBuilt("NetworkMain::Item_RingUpgrade");
}
// The first parameter is a whole list and the second a single value of the list's element type.
// Passing a lone value first does not match this signature unless List offers a conversion from
// it.
[[gnu::weak]] void NetworkMain::ItemMultiUpgrade(const List<uint64_t>&, uint64_t, bool) {
    NotBuilt("NetworkMain::ItemMultiUpgrade");
}
[[gnu::weak]] void NetworkMain::SkillUpgrade(int, uint64_t, int) {
    NotBuilt("NetworkMain::SkillUpgrade");
}
[[gnu::weak]] void NetworkMain::EightStoneSet(int) {
    NotBuilt("NetworkMain::EightStoneSet");
}
[[gnu::weak]] void NetworkMain::SendRedraw(int, int, int) {
    NotBuilt("NetworkMain::SendRedraw");
}
[[gnu::weak]] void NetworkMain::ClickConfirmZodiac(int, int, int) {
    NotBuilt("NetworkMain::ClickConfirmZodiac");
}
[[gnu::weak]] void NetworkMain::SendRedrawList(int, int) {
    NotBuilt("NetworkMain::SendRedrawList");
}
[[gnu::weak]] void NetworkMain::SuhoSelect(int, int) {
    NotBuilt("NetworkMain::SuhoSelect");
}
[[gnu::weak]] void NetworkMain::SuhoScrap(const List<int>&, const List<int>&) {
    NotBuilt("NetworkMain::SuhoScrap");
}
// The enum-named type in the middle is passed by value, so its full definition has to be visible
// here. It also forms part of the symbol, and renaming the type changes which definition matches.
[[gnu::weak]] void NetworkMain::UI_MapSave(int, CP_CASH_ITEM_WARP_enum_Type, const std::string&) {
    NotBuilt("NetworkMain::UI_MapSave");
}
[[gnu::weak]] void NetworkMain::GetWorldChaosList(int) {
    NotBuilt("NetworkMain::GetWorldChaosList");
}
[[gnu::weak]] void NetworkMain::WarpToChaos(uint32_t) {
    NotBuilt("NetworkMain::WarpToChaos");
}
[[gnu::weak]] void NetworkMain::SavePkSetting() {
    NotBuilt("NetworkMain::SavePkSetting");
}
// Returns void although the name speaks of a check, so a caller cannot test the outcome in the
// same expression. It does not go on to call ReQuest_Select_Partisan either; the two are
// independent.
[[gnu::weak]] void NetworkMain::ReQuest_Select_Partisan_CoolCheck(uint32_t) {
    NotBuilt("NetworkMain::ReQuest_Select_Partisan_CoolCheck");
}
[[gnu::weak]] void NetworkMain::ReQuest_Select_Partisan(uint32_t, PCPartisan_2914K) {
    NotBuilt("NetworkMain::ReQuest_Select_Partisan");
}
[[gnu::weak]] void NetworkMain::GetMunpaContribute() {
    NotBuilt("NetworkMain::GetMunpaContribute");
}
[[gnu::weak]] void NetworkMain::MunpaBuffRent(int) {
    NotBuilt("NetworkMain::MunpaBuffRent");
}
[[gnu::weak]] void NetworkMain::BangPaBuff_Buy(int, int) {
    NotBuilt("NetworkMain::BangPaBuff_Buy");
}
[[gnu::weak]] void NetworkMain::BangPaBuff_Info() {
    NotBuilt("NetworkMain::BangPaBuff_Info");
}
[[gnu::weak]] void NetworkMain::RequestCamp(int, const std::string&) {
    NotBuilt("NetworkMain::RequestCamp");
}
[[gnu::weak]] void NetworkMain::RequestCampRankList(int) {
    NotBuilt("NetworkMain::RequestCampRankList");
}
[[gnu::weak]] void NetworkMain::Castle_Tax_UI() {
    NotBuilt("NetworkMain::Castle_Tax_UI");
}
[[gnu::weak]] void NetworkMain::Set_Trade_Favorite(int, int, int) {
    NotBuilt("NetworkMain::Set_Trade_Favorite");
}
[[gnu::weak]] void NetworkMain::Exchange_Trade_Favorite_Info(int, int) {
    NotBuilt("NetworkMain::Exchange_Trade_Favorite_Info");
}
[[gnu::weak]] void NetworkMain::SendServerMoveInfo() {
    NotBuilt("NetworkMain::SendServerMoveInfo");
}
[[gnu::weak]] void NetworkMain::SendServerMoveList() {
    NotBuilt("NetworkMain::SendServerMoveList");
}
[[gnu::weak]] void NetworkMain::SendNameChange(uint64_t, const std::string&, int) {
    NotBuilt("NetworkMain::SendNameChange");
}
// The 64-bit value is third here but second in Training_Setting, which has one int fewer in front.
// Arguments copied from one call to the other need to be moved, not just renamed.
[[gnu::weak]] void NetworkMain::Training(int, int, int64_t, int) {
    NotBuilt("NetworkMain::Training");
}
[[gnu::weak]] void NetworkMain::Training_List() {
    NotBuilt("NetworkMain::Training_List");
}
[[gnu::weak]] void NetworkMain::Training_Detail(int) {
    NotBuilt("NetworkMain::Training_Detail");
}
[[gnu::weak]] void NetworkMain::Training_Auction(int) {
    NotBuilt("NetworkMain::Training_Auction");
}
[[gnu::weak]] void NetworkMain::Training_Setting(int, int64_t, int) {
    NotBuilt("NetworkMain::Training_Setting");
}
[[gnu::weak]] void NetworkMain::Training_Setting_Intro(const std::string&) {
    NotBuilt("NetworkMain::Training_Setting_Intro");
}
[[gnu::weak]] void NetworkMain::AutoClient(int) {
    NotBuilt("NetworkMain::AutoClient");
}
[[gnu::weak]] void NetworkMain::Request_CastleWorldMapInfo() {
    NotBuilt("NetworkMain::Request_CastleWorldMapInfo");
}
[[gnu::weak]] void NetworkMain::Request_CastleWorldMapInfo_Pos(int) {
    NotBuilt("NetworkMain::Request_CastleWorldMapInfo_Pos");
}
[[gnu::weak]] void NetworkMain::Request_Castle_Enter() {
    NotBuilt("NetworkMain::Request_Castle_Enter");
}
[[gnu::weak]] void NetworkMain::Request_CastleBossInfo() {
    NotBuilt("NetworkMain::Request_CastleBossInfo");
}
[[gnu::weak]] void NetworkMain::GetCastleInfo_Declare(int) {
    NotBuilt("NetworkMain::GetCastleInfo_Declare");
}
[[gnu::weak]] void NetworkMain::SetWorldBangPaInfo() {
    NotBuilt("NetworkMain::SetWorldBangPaInfo");
}
[[gnu::weak]] void NetworkMain::ClickRanking_WorldBangPa(int) {
    NotBuilt("NetworkMain::ClickRanking_WorldBangPa");
}
[[gnu::weak]] void NetworkMain::ClickEnter_WorldBangPa() {
    NotBuilt("NetworkMain::ClickEnter_WorldBangPa");
}
[[gnu::weak]] void NetworkMain::ClickOut_WorldBangPa() {
    NotBuilt("NetworkMain::ClickOut_WorldBangPa");
}
[[gnu::weak]] void NetworkMain::BangPa_BidList_Request() {
    NotBuilt("NetworkMain::BangPa_BidList_Request");
}
[[gnu::weak]] void NetworkMain::BangPa_BidListInfo_Request(int) {
    NotBuilt("NetworkMain::BangPa_BidListInfo_Request");
}
// The last value is int64_t. Work out large amounts in 64 bits before the call, because a product
// of two ints such as 100000 * 100000 overflows before it is widened.
[[gnu::weak]] void NetworkMain::BangPa_Bid_Request(int, int, int64_t) {
    NotBuilt("NetworkMain::BangPa_Bid_Request");
}
[[gnu::weak]] void NetworkMain::MunpaBuffUpgrade(int, int) {
    NotBuilt("NetworkMain::MunpaBuffUpgrade");
}
[[gnu::weak]] void NetworkMain::BangPa_MissionList_Request() {
    NotBuilt("NetworkMain::BangPa_MissionList_Request");
}
[[gnu::weak]] void NetworkMain::BangPa_MissionReward_Request(int) {
    NotBuilt("NetworkMain::BangPa_MissionReward_Request");
}
[[gnu::weak]] void NetworkMain::Munpa_QuestReset() {
    NotBuilt("NetworkMain::Munpa_QuestReset");
}
[[gnu::weak]] void NetworkMain::Munpa_QuestTask(int, int) {
    NotBuilt("NetworkMain::Munpa_QuestTask");
}
[[gnu::weak]] void NetworkMain::BangPa_BossInfo_Request(int, int) {
    NotBuilt("NetworkMain::BangPa_BossInfo_Request");
}
[[gnu::weak]] void NetworkMain::MunpaRaidEntry(int, int, int) {
    NotBuilt("NetworkMain::MunpaRaidEntry");
}
[[gnu::weak]] void NetworkMain::BangPa_BossProcess_Request(int, int) {
    NotBuilt("NetworkMain::BangPa_BossProcess_Request");
}
[[gnu::weak]] void NetworkMain::Station_RequestList() {
    NotBuilt("NetworkMain::Station_RequestList");
}
[[gnu::weak]] void NetworkMain::Station_RequestSeasonRevenue() {
    NotBuilt("NetworkMain::Station_RequestSeasonRevenue");
}
[[gnu::weak]] void NetworkMain::Station_Requestprepare(int, int64_t, int) {
    NotBuilt("NetworkMain::Station_Requestprepare");
}
[[gnu::weak]] void NetworkMain::Station_RequestRank(int) {
    NotBuilt("NetworkMain::Station_RequestRank");
}
[[gnu::weak]] void NetworkMain::Station_RequestOblation(int, int, int) {
    NotBuilt("NetworkMain::Station_RequestOblation");
}
// Four ints in a row give the compiler nothing to check beyond the count. Compare the order with
// the class declaration when adding a call.
[[gnu::weak]] void NetworkMain::ChangeMunpaSymbol(int, int, int, int) {
    NotBuilt("NetworkMain::ChangeMunpaSymbol");
}
[[gnu::weak]] void NetworkMain::Request_Synthesis_FullStack_Reward(int, int) {
    NotBuilt("NetworkMain::Request_Synthesis_FullStack_Reward");
}
[[gnu::weak]] void NetworkMain::Request_Synthesis_FullStack_Count(int) {
    NotBuilt("NetworkMain::Request_Synthesis_FullStack_Count");
}
[[gnu::weak]] void NetworkMain::Transform_Engrave(int, uint64_t) {
    NotBuilt("NetworkMain::Transform_Engrave");
}
// Hands no verdict back, since it returns void. A caller that goes on to use the items straight
// after this call does so without knowing the outcome.
[[gnu::weak]] void NetworkMain::CheckItemProtect(const List<uint64_t>&, int, uint64_t) {
    NotBuilt("NetworkMain::CheckItemProtect");
}
[[gnu::weak]] void NetworkMain::ItemReforgeTry(int64_t, int64_t) {
    NotBuilt("NetworkMain::ItemReforgeTry");
}
[[gnu::weak]] void NetworkMain::MonsterBookCollect(int) {
    NotBuilt("NetworkMain::MonsterBookCollect");
}
[[gnu::weak]] void NetworkMain::MonsterBookReceive(int, int) {
    NotBuilt("NetworkMain::MonsterBookReceive");
}
[[gnu::weak]] void NetworkMain::RestoreRelic(int, int, int) {
    NotBuilt("NetworkMain::RestoreRelic");
}
[[gnu::weak]] void NetworkMain::RegistZodiacStone(int, int) {
    NotBuilt("NetworkMain::RegistZodiacStone");
}
[[gnu::weak]] void NetworkMain::AllAutoEquipZodiacStone(const List<int>&) {
    NotBuilt("NetworkMain::AllAutoEquipZodiacStone");
}
[[gnu::weak]] void NetworkMain::SynthesisZodiac(const List<int>&) {
    NotBuilt("NetworkMain::SynthesisZodiac");
}
[[gnu::weak]] void NetworkMain::RegistMapae(int, int, int) {
    NotBuilt("NetworkMain::RegistMapae");
}
[[gnu::weak]] void NetworkMain::ScrapAllMapae(const List<int>&, int) {
    NotBuilt("NetworkMain::ScrapAllMapae");
}
[[gnu::weak]] void NetworkMain::MapaeGrowUp(int, int, int) {
    NotBuilt("NetworkMain::MapaeGrowUp");
}
// The list sits between two ints, so the single values before and after it cannot slide into each
// other's place without passing the list in the wrong position too. Swapping just the two ints
// still compiles.
[[gnu::weak]] void NetworkMain::MapaeEvolution(int, const List<int>&, int) {
    NotBuilt("NetworkMain::MapaeEvolution");
}
[[gnu::weak]] void NetworkMain::SkillGrowUp(int, int) {
    NotBuilt("NetworkMain::SkillGrowUp");
}
[[gnu::weak]] void NetworkMain::SkillReset(int) {
    NotBuilt("NetworkMain::SkillReset");
}
[[gnu::weak]] void NetworkMain::TryAwake(int) {
    NotBuilt("NetworkMain::TryAwake");
}
[[gnu::weak]] void NetworkMain::Awakening(int) {
    NotBuilt("NetworkMain::Awakening");
}
[[gnu::weak]] void NetworkMain::SendAlchemyItem(int, uint64_t, const List<uint64_t>&) {
    NotBuilt("NetworkMain::SendAlchemyItem");
}
// Starts with the same four ints as SendFortuneLock and adds an int64_t. Leaving off the last
// argument is an error here and does not fall through to the other function, since the names
// differ.
[[gnu::weak]] void NetworkMain::SendFortune(int, int, int, int, int64_t) {
    NotBuilt("NetworkMain::SendFortune");
}
[[gnu::weak]] void NetworkMain::SendFortuneLock(int, int, int, int) {
    NotBuilt("NetworkMain::SendFortuneLock");
}
[[gnu::weak]] void NetworkMain::SendSkinEquip(int, int) {
    NotBuilt("NetworkMain::SendSkinEquip");
}
[[gnu::weak]] void NetworkMain::BossArea_Request_UserState() {
    NotBuilt("NetworkMain::BossArea_Request_UserState");
}
[[gnu::weak]] void NetworkMain::BossArea_Request_GroupData(int, bool) {
    NotBuilt("NetworkMain::BossArea_Request_GroupData");
}
[[gnu::weak]] void NetworkMain::BossArea_Request_BuyTicket() {
    NotBuilt("NetworkMain::BossArea_Request_BuyTicket");
}
[[gnu::weak]] void NetworkMain::BossArea_Request_Enter(int) {
    NotBuilt("NetworkMain::BossArea_Request_Enter");
}
[[gnu::weak]] void NetworkMain::BossArea_Request_Out() {
    NotBuilt("NetworkMain::BossArea_Request_Out");
}
[[gnu::weak]] void NetworkMain::UseItem_CSCoupon(int) {
    NotBuilt("NetworkMain::UseItem_CSCoupon");
}
[[gnu::weak]] void NetworkMain::ControlPage_CSCoupon(int, int) {
    NotBuilt("NetworkMain::ControlPage_CSCoupon");
}
[[gnu::weak]] void NetworkMain::ClickRestore_CSCoupon(int, uint64_t) {
    NotBuilt("NetworkMain::ClickRestore_CSCoupon");
}
[[gnu::weak]] void NetworkMain::GetSeasonPassInfo(int) {
    NotBuilt("NetworkMain::GetSeasonPassInfo");
}
[[gnu::weak]] void NetworkMain::GetSeasonPassReward(int, int, int) {
    NotBuilt("NetworkMain::GetSeasonPassReward");
}
[[gnu::weak]] void NetworkMain::GetSeasonPassQuestInfo(int) {
    NotBuilt("NetworkMain::GetSeasonPassQuestInfo");
}
[[gnu::weak]] void NetworkMain::GetSeasonPassReceiveAllReward(int) {
    NotBuilt("NetworkMain::GetSeasonPassReceiveAllReward");
}
[[gnu::weak]] void NetworkMain::ReceiveAllMissionReward(int) {
    NotBuilt("NetworkMain::ReceiveAllMissionReward");
}
[[gnu::weak]] void NetworkMain::CustomMunpaSymbolCheck() {
    NotBuilt("NetworkMain::CustomMunpaSymbolCheck");
}
[[gnu::weak]] void NetworkMain::SendMunpaNameChange(const std::string&, int) {
    NotBuilt("NetworkMain::SendMunpaNameChange");
}
[[gnu::weak]] void NetworkMain::GetMunpaDungeon(int) {
    NotBuilt("NetworkMain::GetMunpaDungeon");
}
[[gnu::weak]] void NetworkMain::MunpaDungeonOpen(int) {
    NotBuilt("NetworkMain::MunpaDungeonOpen");
}
[[gnu::weak]] void NetworkMain::MunpaDungeonEnter(int) {
    NotBuilt("NetworkMain::MunpaDungeonEnter");
}
[[gnu::weak]] void NetworkMain::GetMunpaRanking(int) {
    NotBuilt("NetworkMain::GetMunpaRanking");
}
[[gnu::weak]] void NetworkMain::Bangpa_BossRaid_Exit() {
    NotBuilt("NetworkMain::Bangpa_BossRaid_Exit");
}
[[gnu::weak]] void NetworkMain::SendCastleInfo(int) {
    NotBuilt("NetworkMain::SendCastleInfo");
}
[[gnu::weak]] void NetworkMain::SendCastleDeclareList(int, int) {
    NotBuilt("NetworkMain::SendCastleDeclareList");
}
[[gnu::weak]] void NetworkMain::SendCastleDeclareUI(int) {
    NotBuilt("NetworkMain::SendCastleDeclareUI");
}
[[gnu::weak]] void NetworkMain::SendCastleDeclare(int, int, int) {
    NotBuilt("NetworkMain::SendCastleDeclare");
}
[[gnu::weak]] void NetworkMain::SendCastleBattleMap(int, int, int) {
    NotBuilt("NetworkMain::SendCastleBattleMap");
}
[[gnu::weak]] void NetworkMain::SendMunpaCastleInfo() {
    NotBuilt("NetworkMain::SendMunpaCastleInfo");
}
[[gnu::weak]] void NetworkMain::SendMunpaSettingCastleTariff(int, int, int) {
    NotBuilt("NetworkMain::SendMunpaSettingCastleTariff");
}
[[gnu::weak]] void NetworkMain::SendMunpaCastleTariffDistribution(int, int) {
    NotBuilt("NetworkMain::SendMunpaCastleTariffDistribution");
}
[[gnu::weak]] void NetworkMain::SendCastleDungeonStart(int) {
    NotBuilt("NetworkMain::SendCastleDungeonStart");
}
[[gnu::weak]] void NetworkMain::SendCastleDungeonEnter(int, int, int) {
    NotBuilt("NetworkMain::SendCastleDungeonEnter");
}
[[gnu::weak]] void NetworkMain::SendCastleDungeonInfo(int) {
    NotBuilt("NetworkMain::SendCastleDungeonInfo");
}
[[gnu::weak]] void NetworkMain::SendWorldCastleArmySet() {
    NotBuilt("NetworkMain::SendWorldCastleArmySet");
}
[[gnu::weak]] void NetworkMain::SendWorldCastleArmySetChange(int, int, int) {
    NotBuilt("NetworkMain::SendWorldCastleArmySetChange");
}
[[gnu::weak]] void NetworkMain::SendWorldCastleArmyListJoint(int) {
    NotBuilt("NetworkMain::SendWorldCastleArmyListJoint");
}
[[gnu::weak]] void NetworkMain::SendWorldCastleMasterProcess(int, int) {
    NotBuilt("NetworkMain::SendWorldCastleMasterProcess");
}
[[gnu::weak]] void NetworkMain::SendWorldCastleUserList() {
    NotBuilt("NetworkMain::SendWorldCastleUserList");
}
[[gnu::weak]] void NetworkMain::SendWorldCastleUserHistory() {
    NotBuilt("NetworkMain::SendWorldCastleUserHistory");
}
[[gnu::weak]] void NetworkMain::SendWorldCastleUserRank() {
    NotBuilt("NetworkMain::SendWorldCastleUserRank");
}
[[gnu::weak]] void NetworkMain::SendMunpaWorldCastleInfo() {
    NotBuilt("NetworkMain::SendMunpaWorldCastleInfo");
}
[[gnu::weak]] void NetworkMain::SendWorldCastleNpcHpBroadcast() {
    NotBuilt("NetworkMain::SendWorldCastleNpcHpBroadcast");
}
[[gnu::weak]] void NetworkMain::RequestGemList() {
    NotBuilt("NetworkMain::RequestGemList");
}
// The bool comes first and the 64-bit value last, an order shared with RequestGemLock. A number
// passed first by mistake becomes true unless it is 0.
[[gnu::weak]] void NetworkMain::RequestGemEquip(bool, int, UICon_Gem_Color, int64_t) {
    NotBuilt("NetworkMain::RequestGemEquip");
}
[[gnu::weak]] void NetworkMain::RequestGemCombine(const List<int64_t>&) {
    NotBuilt("NetworkMain::RequestGemCombine");
}
// Same list type as RequestGemCombine, but a symbol of its own, so the automatic form does not
// fall back to the manual one when only that is written.
[[gnu::weak]] void NetworkMain::RequestGemAutoCombine(const List<int64_t>&) {
    NotBuilt("NetworkMain::RequestGemAutoCombine");
}
[[gnu::weak]] void NetworkMain::RequestGemLock(bool, int64_t) {
    NotBuilt("NetworkMain::RequestGemLock");
}
[[gnu::weak]] void NetworkMain::RequestEmblemList() {
    NotBuilt("NetworkMain::RequestEmblemList");
}
// Selected when two arguments are given; the overload below takes just the uint64_t. Giving the
// second parameter a default value would draw one-argument calls with an int to this version
// without any error.
[[gnu::weak]] void NetworkMain::RequestEmblemSlotOpen(int, uint64_t) {
    NotBuilt("NetworkMain::RequestEmblemSlotOpen");
}
[[gnu::weak]] void NetworkMain::RequestEmblemSlotOpen(uint64_t) {
    NotBuilt("NetworkMain::RequestEmblemSlotOpen");
}
[[gnu::weak]] void NetworkMain::RequestEmblemSlotInit(uint64_t) {
    NotBuilt("NetworkMain::RequestEmblemSlotInit");
}
[[gnu::weak]] void NetworkMain::RequestEmblemOptionGacha(int, int, uint64_t) {
    NotBuilt("NetworkMain::RequestEmblemOptionGacha");
}
// The elements are signed here, while the slot calls above take uint64_t. List<int64_t> and
// List<uint64_t> are unrelated types, so a list built for one cannot stand in for the other as a
// single value can.
[[gnu::weak]] void NetworkMain::RequestEmblemCombine(const List<int64_t>&) {
    NotBuilt("NetworkMain::RequestEmblemCombine");
}
[[gnu::weak]] void NetworkMain::SendEmblemSuccession(uint64_t, uint64_t) {
    NotBuilt("NetworkMain::SendEmblemSuccession");
}
[[gnu::weak]] void NetworkMain::SendFortunePresetInfo() {
    NotBuilt("NetworkMain::SendFortunePresetInfo");
}
[[gnu::weak]] void NetworkMain::SendFortunePresetApply(const List<int>&) {
    NotBuilt("NetworkMain::SendFortunePresetApply");
}
[[gnu::weak]] void NetworkMain::SendChronicleList() {
    NotBuilt("NetworkMain::SendChronicleList");
}
[[gnu::weak]] void NetworkMain::SendChronicleRegist(uint32_t, uint32_t) {
    NotBuilt("NetworkMain::SendChronicleRegist");
}
[[gnu::weak]] void NetworkMain::SendChronicleOptionReroll(uint32_t, uint32_t) {
    NotBuilt("NetworkMain::SendChronicleOptionReroll");
}
// Three uint32_t values in a row, one more than the reroll call. An int of -1 used as a "none"
// marker would arrive as 4294967295, so such a marker has to be dealt with before the call.
[[gnu::weak]] void NetworkMain::SendChronicleOptionSelect(uint32_t, uint32_t, uint32_t) {
    NotBuilt("NetworkMain::SendChronicleOptionSelect");
}
[[gnu::weak]] void NetworkMain::SendChronicleCompleted(uint32_t) {
    NotBuilt("NetworkMain::SendChronicleCompleted");
}
[[gnu::weak]] void NetworkMain::SendMapaeSlotEnchant(uint32_t) {
    NotBuilt("NetworkMain::SendMapaeSlotEnchant");
}
[[gnu::weak]] void NetworkMain::SendZodiacSlotIndex(int) {
    NotBuilt("NetworkMain::SendZodiacSlotIndex");
}
[[gnu::weak]] void NetworkMain::SendHorseFlagAvailable(int) {
    NotBuilt("NetworkMain::SendHorseFlagAvailable");
}
[[gnu::weak]] void NetworkMain::SendAwakenTry(int, int) {
    NotBuilt("NetworkMain::SendAwakenTry");
}
[[gnu::weak]] void NetworkMain::SendMeditationTry(int) {
    NotBuilt("NetworkMain::SendMeditationTry");
}
[[gnu::weak]] void NetworkMain::SendItemRepair(uint64_t, uint64_t) {
    NotBuilt("NetworkMain::SendItemRepair");
}
[[gnu::weak]] void NetworkMain::SendSelectRedraw(int, int, const List<int>&) {
    NotBuilt("NetworkMain::SendSelectRedraw");
}
// Takes a filled structure in place of separate values, so the caller sets the fields before the
// call. The const reference keeps a body from changing them through this parameter.
[[gnu::weak]] void NetworkMain::SendJobChange(const CP_CHANGE_JOB&) {
    NotBuilt("NetworkMain::SendJobChange");
}
[[gnu::weak]] void NetworkMain::BossRaid_Enter(int, int) {
    NotBuilt("NetworkMain::BossRaid_Enter");
}
[[gnu::weak]] void NetworkMain::BossRaid_Exit() {
    NotBuilt("NetworkMain::BossRaid_Exit");
}
[[gnu::weak]] void NetworkMain::BossRaidInfo() {
    NotBuilt("NetworkMain::BossRaidInfo");
}
[[gnu::weak]] void NetworkMain::SendWaveDungeonCardSelect(int) {
    NotBuilt("NetworkMain::SendWaveDungeonCardSelect");
}
[[gnu::weak]] void NetworkMain::SendDPSDungeonStart() {
    NotBuilt("NetworkMain::SendDPSDungeonStart");
}
[[gnu::weak]] void NetworkMain::SendDPSDungeonReward(int, int, int) {
    NotBuilt("NetworkMain::SendDPSDungeonReward");
}
[[gnu::weak]] void NetworkMain::SendWorldHuntCostInfo() {
    NotBuilt("NetworkMain::SendWorldHuntCostInfo");
}
[[gnu::weak]] void NetworkMain::SendRefreshAnarchyRank() {
    NotBuilt("NetworkMain::SendRefreshAnarchyRank");
}
// The capital K is part of the symbol, so a replacement has to be spelled the same way to match
// the declaration and override this entry.
[[gnu::weak]] void NetworkMain::SendTutorialSKip() {
    NotBuilt("NetworkMain::SendTutorialSKip");
}
[[gnu::weak]] void NetworkMain::SendRequestAccountSMS() {
    NotBuilt("NetworkMain::SendRequestAccountSMS");
}
[[gnu::weak]] void NetworkMain::SendFunctionalNPC(uint32_t) {
    NotBuilt("NetworkMain::SendFunctionalNPC");
}
[[gnu::weak]] void NetworkMain::SendFunctionalCountRefresh() {
    NotBuilt("NetworkMain::SendFunctionalCountRefresh");
}
[[gnu::weak]] void NetworkMain::EventRandomPick(int) {
    NotBuilt("NetworkMain::EventRandomPick");
}
// The elements are uint32_t, unlike the List<int> used by several entries above, so a list of ints
// cannot be bound to this parameter directly.
[[gnu::weak]] void NetworkMain::SendRouletteProcess(const List<uint32_t>&) {
    NotBuilt("NetworkMain::SendRouletteProcess");
}
[[gnu::weak]] void NetworkMain::PayBackRequest() {
    NotBuilt("NetworkMain::PayBackRequest");
}
[[gnu::weak]] void NetworkMain::SendMakeItemCountList() {
    NotBuilt("NetworkMain::SendMakeItemCountList");
}
// Takes a whole packet and a separate size, and neither is looked at, so nothing leaves from here.
// If a written request calls SendPacket while this body is still the one linked, that request ends
// in NotBuilt as well, under this name and not its own.
[[gnu::weak]] void NetworkMain::SendPacket(const SIOCPPacket&, size_t) { NotBuilt("NetworkMain::SendPacket"); }
