/*
 * Supplies enum names at run time: for a given enum type, a fixed table pairs each listed
 * enumerator with its own spelling as text. The overloads of MembersOf differ by parameter type,
 * so the compiler picks the table from the static type of the argument. Each function then just
 * returns its table, reading no outside state and ignoring the value it was passed. The overloads
 * do not call each other and can be called in any order. Matching a value to its text, or text to
 * a value, is left to whoever receives the table.
 */
#include "game/EnumNames.h"

// The parameter has no name because its type alone matters. MembersOf(enum_EditorDataType{}) gives
// the same table as a call with 웹다운로드_번들, even if zero is not the value of a listed enumerator. A
// plain integer does not convert to the enum, so a call needs a value of this type or an explicit
// cast.
EnumMembers MembersOf(enum_EditorDataType) {
    using enum enum_EditorDataType;
    // static keeps the array alive after the function returns; an ordinary local would be gone
    // before a caller could read through anything that refers to it. constexpr has it built at
    // compile time, so the first call does no setup and later code cannot change a row. The bound
    // is left empty so that the compiler counts the rows: three here, and a fourth would need no
    // other edit in this function.
    static constexpr EnumMember members[] = {{리소스폴더에서, "리소스폴더에서"},
                                             {스트리밍폴더에서_번들, "스트리밍폴더에서_번들"},
                                             {웹다운로드_번들, "웹다운로드_번들"}};
    // The array converts to EnumMembers at this point. No count or end marker goes with it,
    // because the length, three, is part of the array's type. Copying the rows through a bare
    // pointer first would lose that length.
    return members;
}

// The rows hold labels and no connection data. A caller that has 라이브_서버 can get the text "라이브_서버"
// from here, but nothing it could connect to.
EnumMembers MembersOf(enum_SERVER_IP) {
    using enum enum_SERVER_IP;
    // Hangul appears both in the identifiers and in the literals, so the compiler must read this
    // source in the encoding it was saved in; otherwise the enumerators stop matching their
    // declarations or the texts come out garbled. 내부테스트_서버 is also the beginning of 내부테스트_서버_6층,
    // so a search by text has to compare entire strings. A prefix test would accept the first row
    // for both names.
    static constexpr EnumMember members[] = {
        {내부테스트_서버, "내부테스트_서버"}, {내부테스트_서버_6층, "내부테스트_서버_6층"},
        {라이브_서버, "라이브_서버"},         {QA_서버, "QA_서버"},
        {개발자1_서버, "개발자1_서버"},       {개발자2_서버, "개발자2_서버"},
        {개발자3_서버, "개발자3_서버"},       {개발자4_서버, "개발자4_서버"}};
    // The eight rows go out in the order written above. Nothing in this function ties a row's
    // position to the number behind its enumerator, so identify a row by the enumerator it holds
    // and not by its index.
    return members;
}

// Gives the names of 80 enumerators, T1 to T80, and nothing beyond the names: no token text is
// stored or returned here.
EnumMembers MembersOf(enum_TestJWT) {
    using enum enum_TestJWT;
    // Each full line holds eight entries and there are ten lines, which gives 80. The number in a
    // name is one more than its position, so T1 is at index 0, T10 at index 9 and T80 at index 79.
    // Keep the sequence unbroken when adding entries, as a gap is hard to spot in this layout. The
    // texts are not in alphabetical order ("T10" would sort before "T2"), so a binary search by
    // text would fail; a linear scan works.
    static constexpr EnumMember members[] = {
        {T1, "T1"},   {T2, "T2"},   {T3, "T3"},   {T4, "T4"},   {T5, "T5"},   {T6, "T6"},   {T7, "T7"},   {T8, "T8"},
        {T9, "T9"},   {T10, "T10"}, {T11, "T11"}, {T12, "T12"}, {T13, "T13"}, {T14, "T14"}, {T15, "T15"}, {T16, "T16"},
        {T17, "T17"}, {T18, "T18"}, {T19, "T19"}, {T20, "T20"}, {T21, "T21"}, {T22, "T22"}, {T23, "T23"}, {T24, "T24"},
        {T25, "T25"}, {T26, "T26"}, {T27, "T27"}, {T28, "T28"}, {T29, "T29"}, {T30, "T30"}, {T31, "T31"}, {T32, "T32"},
        {T33, "T33"}, {T34, "T34"}, {T35, "T35"}, {T36, "T36"}, {T37, "T37"}, {T38, "T38"}, {T39, "T39"}, {T40, "T40"},
        {T41, "T41"}, {T42, "T42"}, {T43, "T43"}, {T44, "T44"}, {T45, "T45"}, {T46, "T46"}, {T47, "T47"}, {T48, "T48"},
        {T49, "T49"}, {T50, "T50"}, {T51, "T51"}, {T52, "T52"}, {T53, "T53"}, {T54, "T54"}, {T55, "T55"}, {T56, "T56"},
        {T57, "T57"}, {T58, "T58"}, {T59, "T59"}, {T60, "T60"}, {T61, "T61"}, {T62, "T62"}, {T63, "T63"}, {T64, "T64"},
        {T65, "T65"}, {T66, "T66"}, {T67, "T67"}, {T68, "T68"}, {T69, "T69"}, {T70, "T70"}, {T71, "T71"}, {T72, "T72"},
        {T73, "T73"}, {T74, "T74"}, {T75, "T75"}, {T76, "T76"}, {T77, "T77"}, {T78, "T78"}, {T79, "T79"}, {T80, "T80"}};
    // A text such as "T81" has no row, and this function does not report that. The caller's own
    // search has to deal with running off the end of the table.
    return members;
}

// Lists the translation identifiers under their C++ spelling. The separators __P_, ____ and __PER_
// stay in the text exactly as they stand in the enumerator, so UI__P_UPDATE__P_SKIP yields
// "UI__P_UPDATE__P_SKIP". If another key format is wanted, the conversion must happen after this
// call.
EnumMembers MembersOf(enum_Translate_Format) {
    using enum enum_Translate_Format;
    // Enumerator and text are typed separately, so renaming one needs the same edit in the other.
    // The compiler rejects an unknown enumerator but accepts a text that differs from it. Case
    // counts too: UI__P_CHARINFO__P_TAB__P_ETC uses TAB, while UI__P_Mail__P_Tab__P_Post uses Tab.
    // Rows with a common prefix are not always adjacent: UI__P_STORE__P_MESSAGE__P_SellFaild is
    // separated from the other UI__P_STORE rows by ITEMDETAIL and INVEN rows. To collect a prefix
    // group, scan to the end and do not stop at the first mismatch.
    static constexpr EnumMember members[] = {
        {UI__P_UPDATE__P_SKIP, "UI__P_UPDATE__P_SKIP"},
        {UI__P_UPDATE__P_VERSION____CHECK, "UI__P_UPDATE__P_VERSION____CHECK"},
        {UI__P_MAIN__P_ICON__P_SHOP, "UI__P_MAIN__P_ICON__P_SHOP"},
        {UI__P_MAIN__P_ICON__P_INVEN, "UI__P_MAIN__P_ICON__P_INVEN"},
        {UI__P_MAIN__P_ICON__P_SKILL, "UI__P_MAIN__P_ICON__P_SKILL"},
        {UI__P_MAIN__P_ICON__P_QUEST, "UI__P_MAIN__P_ICON__P_QUEST"},
        {UI__P_MAIN__P_ICON__P_MENU, "UI__P_MAIN__P_ICON__P_MENU"},
        {UI__P_MAIN__P_ICON__P_PET, "UI__P_MAIN__P_ICON__P_PET"},
        {UI__P_MAIN__P_ICON__P_EIGHTSTONE, "UI__P_MAIN__P_ICON__P_EIGHTSTONE"},
        {UI__P_MAIN__P_ICON__P_HARDPULSE, "UI__P_MAIN__P_ICON__P_HARDPULSE"},
        {UI__P_MAIN__P_ICON__P_MONSTERBOOK, "UI__P_MAIN__P_ICON__P_MONSTERBOOK"},
        {UI__P_MAIN__P_ICON__P_ITEMBOOK, "UI__P_MAIN__P_ICON__P_ITEMBOOK"},
        {UI__P_MAIN__P_ICON__P_BANGPA, "UI__P_MAIN__P_ICON__P_BANGPA"},
        {UI__P_MAIN__P_ICON__P_PVPBOOK, "UI__P_MAIN__P_ICON__P_PVPBOOK"},
        {UI__P_MAIN__P_ICON__P_EXCHANGE, "UI__P_MAIN__P_ICON__P_EXCHANGE"},
        {UI__P_MAIN__P_ICON__P_MAKE, "UI__P_MAIN__P_ICON__P_MAKE"},
        {UI__P_MAIN__P_ICON__P_RANKING, "UI__P_MAIN__P_ICON__P_RANKING"},
        {UI__P_MAIN__P_ICON__P_DUNGEON, "UI__P_MAIN__P_ICON__P_DUNGEON"},
        {UI__P_MAIN__P_ICON__P_EVENT, "UI__P_MAIN__P_ICON__P_EVENT"},
        {UI__P_MAIN__P_ICON__P_MAIL, "UI__P_MAIN__P_ICON__P_MAIL"},
        {UI__P_MAIN__P_ICON__P_SETTING, "UI__P_MAIN__P_ICON__P_SETTING"},
        {UI__P_MAIN__P_ICON__P_EXIT, "UI__P_MAIN__P_ICON__P_EXIT"},
        {UI__P_CHARINFO__P_TAB__P_CHARINFO, "UI__P_CHARINFO__P_TAB__P_CHARINFO"},
        {UI__P_CHARINFO__P_TAB__P_EQUIPINFO, "UI__P_CHARINFO__P_TAB__P_EQUIPINFO"},
        {UI__P_CHARINFO__P_MYEONGHO, "UI__P_CHARINFO__P_MYEONGHO"},
        {UI__P_CHARINFO__P_MYEONGHO____NAME____1, "UI__P_CHARINFO__P_MYEONGHO____NAME____1"},
        {UI__P_CHARINFO__P_MYEONGHO____NAME____2, "UI__P_CHARINFO__P_MYEONGHO____NAME____2"},
        {UI__P_CHARINFO__P_MYEONGHO____NAME____3, "UI__P_CHARINFO__P_MYEONGHO____NAME____3"},
        {UI__P_CHARINFO__P_MYEONGHO____NAME____4, "UI__P_CHARINFO__P_MYEONGHO____NAME____4"},
        {UI__P_CHARINFO__P_MYEONGHO____NAME____5, "UI__P_CHARINFO__P_MYEONGHO____NAME____5"},
        {UI__P_CHARINFO__P_MYEONGHO____NAME____6, "UI__P_CHARINFO__P_MYEONGHO____NAME____6"},
        {UI__P_CHARINFO__P_MYEONGHO____NAME____7, "UI__P_CHARINFO__P_MYEONGHO____NAME____7"},
        {UI__P_CHARINFO__P_MYEONGHO____NAME____8, "UI__P_CHARINFO__P_MYEONGHO____NAME____8"},
        {UI__P_CHARINFO__P_MYEONGHO____NAME____9, "UI__P_CHARINFO__P_MYEONGHO____NAME____9"},
        {UI__P_CHARINFO__P_MYEONGHO____NAME____10, "UI__P_CHARINFO__P_MYEONGHO____NAME____10"},
        {UI__P_CHARINFO__P_MYEONGHO____NAME____11, "UI__P_CHARINFO__P_MYEONGHO____NAME____11"},
        {UI__P_CHARINFO__P_MYEONGHO____NAME____12, "UI__P_CHARINFO__P_MYEONGHO____NAME____12"},
        {UI__P_CHARINFO__P_MYEONGHO____NAME____13, "UI__P_CHARINFO__P_MYEONGHO____NAME____13"},
        {UI__P_CHARINFO__P_AGE, "UI__P_CHARINFO__P_AGE"},
        {UI__P_CHARINFO__P_STYLE, "UI__P_CHARINFO__P_STYLE"},
        {UI__P_CHARINFO__P_BANGPA, "UI__P_CHARINFO__P_BANGPA"},
        {UI__P_CHARINFO__P_GROWTHRIMIT, "UI__P_CHARINFO__P_GROWTHRIMIT"},
        {UI__P_CHARINFO__P_EXP, "UI__P_CHARINFO__P_EXP"},
        {UI__P_CHARINFO__P_FAME, "UI__P_CHARINFO__P_FAME"},
        {UI__P_CHARINFO__P_STR, "UI__P_CHARINFO__P_STR"},
        {UI__P_CHARINFO__P_CON, "UI__P_CHARINFO__P_CON"},
        {UI__P_CHARINFO__P_AGI, "UI__P_CHARINFO__P_AGI"},
        {UI__P_CHARINFO__P_SWORDPRO, "UI__P_CHARINFO__P_SWORDPRO"},
        {UI__P_CHARINFO__P_KNIFEPRO, "UI__P_CHARINFO__P_KNIFEPRO"},
        {UI__P_CHARINFO__P_SPEARPRO, "UI__P_CHARINFO__P_SPEARPRO"},
        {UI__P_CHARINFO__P_CLAWPRO, "UI__P_CHARINFO__P_CLAWPRO"},
        {UI__P_CHARINFO__P_BUTTON__P_ADDABILITY, "UI__P_CHARINFO__P_BUTTON__P_ADDABILITY"},
        {UI__P_CHARINFO__P_BUTTON__P_DETAILABILITY, "UI__P_CHARINFO__P_BUTTON__P_DETAILABILITY"},
        {UI__P_CHARINFO__P_TAB__P_ATTACK, "UI__P_CHARINFO__P_TAB__P_ATTACK"},
        {UI__P_CHARINFO__P_TAB__P_DEFENCE, "UI__P_CHARINFO__P_TAB__P_DEFENCE"},
        {UI__P_CHARINFO__P_TAB__P_ETC, "UI__P_CHARINFO__P_TAB__P_ETC"},
        {UI__P_CHARINFO__P_ATTACKPOWER, "UI__P_CHARINFO__P_ATTACKPOWER"},
        {UI__P_CHARINFO__P_ATTACKSPEED, "UI__P_CHARINFO__P_ATTACKSPEED"},
        {UI__P_CHARINFO__P_PIERCING, "UI__P_CHARINFO__P_PIERCING"},
        {UI__P_CHARINFO__P_HITRATE, "UI__P_CHARINFO__P_HITRATE"},
        {UI__P_CHARINFO__P_CRITICALPER, "UI__P_CHARINFO__P_CRITICALPER"},
        {UI__P_CHARINFO__P_CRITICAL, "UI__P_CHARINFO__P_CRITICAL"},
        {UI__P_CHARINFO__P_CRITICALDAMAGE, "UI__P_CHARINFO__P_CRITICALDAMAGE"},
        {UI__P_CHARINFO__P_CRITICALDAMAGE__PER_, "UI__P_CHARINFO__P_CRITICALDAMAGE__PER_"},
        {UI__P_CHARINFO__P_SKILLDAMAGE, "UI__P_CHARINFO__P_SKILLDAMAGE"},
        {UI__P_CHARINFO__P_SKILLDAMAGE__PER_, "UI__P_CHARINFO__P_SKILLDAMAGE__PER_"},
        {UI__P_CHARINFO__P_ALLDAMAGE, "UI__P_CHARINFO__P_ALLDAMAGE"},
        {UI__P_CHARINFO__P_ALLDAMAGE__PER_, "UI__P_CHARINFO__P_ALLDAMAGE__PER_"},
        {UI__P_CHARINFO__P_CCRATE, "UI__P_CHARINFO__P_CCRATE"},
        {UI__P_CHARINFO__P_PVPDAMAGE, "UI__P_CHARINFO__P_PVPDAMAGE"},
        {UI__P_CHARINFO__P_PVPDAMAGE__PER_, "UI__P_CHARINFO__P_PVPDAMAGE__PER_"},
        {UI__P_CHARINFO__P_BOSSDAMAGE, "UI__P_CHARINFO__P_BOSSDAMAGE"},
        {UI__P_CHARINFO__P_BOSSDAMAGE__PER_, "UI__P_CHARINFO__P_BOSSDAMAGE__PER_"},
        {UI__P_CHARINFO__P_CONQUESTDAMAGE, "UI__P_CHARINFO__P_CONQUESTDAMAGE"},
        {UI__P_CHARINFO__P_CONQUESTDAMAGE__PER_, "UI__P_CHARINFO__P_CONQUESTDAMAGE__PER_"},
        {UI__P_CHARINFO__P_DEFENCEPOWER, "UI__P_CHARINFO__P_DEFENCEPOWER"},
        {UI__P_CHARINFO__P_AVOIDRATE, "UI__P_CHARINFO__P_AVOIDRATE"},
        {UI__P_CHARINFO__P_CRITICALRESISTANCE, "UI__P_CHARINFO__P_CRITICALRESISTANCE"},
        {UI__P_CHARINFO__P_LESSCRICIALDAMAGE, "UI__P_CHARINFO__P_LESSCRICIALDAMAGE"},
        {UI__P_CHARINFO__P_LESSCRICIALDAMAGE__PER_, "UI__P_CHARINFO__P_LESSCRICIALDAMAGE__PER_"},
        {UI__P_CHARINFO__P_LESSSKILLDAMAGE, "UI__P_CHARINFO__P_LESSSKILLDAMAGE"},
        {UI__P_CHARINFO__P_LESSSKILLDAMAGE__PER_, "UI__P_CHARINFO__P_LESSSKILLDAMAGE__PER_"},
        {UI__P_CHARINFO__P_LESSALLDAMAGE, "UI__P_CHARINFO__P_LESSALLDAMAGE"},
        {UI__P_CHARINFO__P_LESSALLDAMAGE__PER_, "UI__P_CHARINFO__P_LESSALLDAMAGE__PER_"},
        {UI__P_CHARINFO__P_CCRESISTANCE, "UI__P_CHARINFO__P_CCRESISTANCE"},
        {UI__P_CHARINFO__P_LESSPVPDAMAGE, "UI__P_CHARINFO__P_LESSPVPDAMAGE"},
        {UI__P_CHARINFO__P_LESSPVPDAMAGE__PER_, "UI__P_CHARINFO__P_LESSPVPDAMAGE__PER_"},
        {UI__P_CHARINFO__P_LESSBOSSDAMAGE, "UI__P_CHARINFO__P_LESSBOSSDAMAGE"},
        {UI__P_CHARINFO__P_LESSBOSSDAMAGE__PER_, "UI__P_CHARINFO__P_LESSBOSSDAMAGE__PER_"},
        {UI__P_CHARINFO__P_LESSCONQUESTDAMAGE, "UI__P_CHARINFO__P_LESSCONQUESTDAMAGE"},
        {UI__P_CHARINFO__P_LESSCONQUESTDAMAGE__PER_, "UI__P_CHARINFO__P_LESSCONQUESTDAMAGE__PER_"},
        {UI__P_CHARINFO__P_MAXHP, "UI__P_CHARINFO__P_MAXHP"},
        {UI__P_CHARINFO__P_MAXMP, "UI__P_CHARINFO__P_MAXMP"},
        {UI__P_CHARINFO__P_NATURRALHPHEAL, "UI__P_CHARINFO__P_NATURRALHPHEAL"},
        {UI__P_CHARINFO__P_NATURRALMPHEAL, "UI__P_CHARINFO__P_NATURRALMPHEAL"},
        {UI__P_SKILL__P_GETSKILL, "UI__P_SKILL__P_GETSKILL"},
        {UI__P_SKILL__P_NotEnoughLevel, "UI__P_SKILL__P_NotEnoughLevel"},
        {SYSTEM__P_ERROR__P_SKILL__P_NEED____MANA, "SYSTEM__P_ERROR__P_SKILL__P_NEED____MANA"},
        {SYSTEM__P_ERROR__P_SKILL__P_NO____TARGET____IN____RANGE,
         "SYSTEM__P_ERROR__P_SKILL__P_NO____TARGET____IN____RANGE"},
        {SYSTEM__P_ERROR__P_NeedMoney, "SYSTEM__P_ERROR__P_NeedMoney"},
        {SYSTEM__P_ERROR__P_Heavy, "SYSTEM__P_ERROR__P_Heavy"},
        {SYSTEM__P_ERROR__P_BuyError, "SYSTEM__P_ERROR__P_BuyError"},
        {SYSTEM__P_ERROR__P_NotEnoughSlot, "SYSTEM__P_ERROR__P_NotEnoughSlot"},
        {SYSTEM__P_ERROR__P_CantWarpArea, "SYSTEM__P_ERROR__P_CantWarpArea"},
        {UI__P_STORE__P_MESSAGE__P_SellFaild, "UI__P_STORE__P_MESSAGE__P_SellFaild"},
        {UI__P_ITEMDETAIL__P_SetOption, "UI__P_ITEMDETAIL__P_SetOption"},
        {UI__P_INVEN__P_ItemEquip, "UI__P_INVEN__P_ItemEquip"},
        {UI__P_INVEN__P_ItemUnequip, "UI__P_INVEN__P_ItemUnequip"},
        {UI__P_INVEN__P_ItemUse, "UI__P_INVEN__P_ItemUse"},
        {UI__P_STORE__P_MESSAGE__P_ConfirmSell, "UI__P_STORE__P_MESSAGE__P_ConfirmSell"},
        {UI__P_STORE__P_Sell, "UI__P_STORE__P_Sell"},
        {UI__P_STORE__P_Buy, "UI__P_STORE__P_Buy"},
        {UI__P_STORE__P_MESSAGE__P_SetBuyList, "UI__P_STORE__P_MESSAGE__P_SetBuyList"},
        {UI__P_STORE__P_MESSAGE__P_SetBuyListFaild, "UI__P_STORE__P_MESSAGE__P_SetBuyListFaild"},
        {UI__P_STORE__P_MESSAGE__P_Buy, "UI__P_STORE__P_MESSAGE__P_Buy"},
        {UI__P_STORE__P_MESSAGE__P_Sell, "UI__P_STORE__P_MESSAGE__P_Sell"},
        {UI__P_STORAGE__P_Back, "UI__P_STORAGE__P_Back"},
        {UI__P_STORAGE__P_Storage, "UI__P_STORAGE__P_Storage"},
        {UI__P_STORAGE__P_ChangeVolume, "UI__P_STORAGE__P_ChangeVolume"},
        {UI__P_QUEST__P_Accept, "UI__P_QUEST__P_Accept"},
        {UI__P_QUEST__P_Teleport, "UI__P_QUEST__P_Teleport"},
        {UI__P_ConFirm__P_Check, "UI__P_ConFirm__P_Check"},
        {UI__P_ConFirm__P_Cancel, "UI__P_ConFirm__P_Cancel"},
        {UI__P_ConFirm__P_Accept, "UI__P_ConFirm__P_Accept"},
        {UI__P_ConFirm__P_Refuse, "UI__P_ConFirm__P_Refuse"},
        {UI__P_Party__P_Setting__P_Title, "UI__P_Party__P_Setting__P_Title"},
        {UI__P_Party__P_Invite__P_Title, "UI__P_Party__P_Invite__P_Title"},
        {UI__P_Party__P_Invite__P_Response, "UI__P_Party__P_Invite__P_Response"},
        {UI__P_Party__P_Join__P_Title, "UI__P_Party__P_Join__P_Title"},
        {UI__P_Party__P_Join__P_Request, "UI__P_Party__P_Join__P_Request"},
        {UI__P_Party__P_Join__P_Response, "UI__P_Party__P_Join__P_Response"},
        {UI__P_Mail__P_Goods__P_Bronze, "UI__P_Mail__P_Goods__P_Bronze"},
        {UI__P_Mail__P_Goods__P_Silver, "UI__P_Mail__P_Goods__P_Silver"},
        {UI__P_Mail__P_Goods__P_Gold, "UI__P_Mail__P_Goods__P_Gold"},
        {UI__P_Mail__P_Goods__P_Mileage, "UI__P_Mail__P_Goods__P_Mileage"},
        {UI__P_Mail__P_Read, "UI__P_Mail__P_Read"},
        {UI__P_Mail__P_NotRead, "UI__P_Mail__P_NotRead"},
        {UI__P_Mail__P_Sender, "UI__P_Mail__P_Sender"},
        {UI__P_Mail__P_SendTime, "UI__P_Mail__P_SendTime"},
        {UI__P_Mail__P_Limit__P_Day, "UI__P_Mail__P_Limit__P_Day"},
        {UI__P_Mail__P_Limit__P_Hour, "UI__P_Mail__P_Limit__P_Hour"},
        {UI__P_Mail__P_Limit__P_Min, "UI__P_Mail__P_Limit__P_Min"},
        {UI__P_Mail__P_System__P_NotJoinBangPa, "UI__P_Mail__P_System__P_NotJoinBangPa"},
        {UI__P_Mail__P_System__P_NotBangPaElder, "UI__P_Mail__P_System__P_NotBangPaElder"},
        {UI__P_Mail__P_System__P_InputName, "UI__P_Mail__P_System__P_InputName"},
        {UI__P_Mail__P_System__P_InputTitle, "UI__P_Mail__P_System__P_InputTitle"},
        {UI__P_Mail__P_System__P_InputCon, "UI__P_Mail__P_System__P_InputCon"},
        {UI__P_Mail__P_System__P_NoMoney, "UI__P_Mail__P_System__P_NoMoney"},
        {UI__P_Mail__P_System__P_NoSendMe, "UI__P_Mail__P_System__P_NoSendMe"},
        {UI__P_Mail__P_System__P_ForbiddenWord, "UI__P_Mail__P_System__P_ForbiddenWord"},
        {UI__P_Mail__P_System__P_SendLetter, "UI__P_Mail__P_System__P_SendLetter"},
        {UI__P_Mail__P_System__P_NotExistUser, "UI__P_Mail__P_System__P_NotExistUser"},
        {UI__P_Mail__P_System__P_NotExistBangPa, "UI__P_Mail__P_System__P_NotExistBangPa"},
        {UI__P_Mail__P_System__P_BlackList, "UI__P_Mail__P_System__P_BlackList"},
        {UI__P_Mail__P_System__P_GetPost, "UI__P_Mail__P_System__P_GetPost"},
        {UI__P_Mail__P_System__P_Lacklist, "UI__P_Mail__P_System__P_Lacklist"},
        {UI__P_Mail__P_System__P_LackWeight, "UI__P_Mail__P_System__P_LackWeight"},
        {UI__P_Mail__P_System__P_Expiration, "UI__P_Mail__P_System__P_Expiration"},
        {UI__P_Mail__P_Tab__P_Post, "UI__P_Mail__P_Tab__P_Post"},
        {UI__P_Mail__P_Tab__P_Letter, "UI__P_Mail__P_Tab__P_Letter"},
        {UI__P_Mail__P_Tab__P_LetterWrite, "UI__P_Mail__P_Tab__P_LetterWrite"},
        {UI__P_Mail__P_Button__P_AllGet, "UI__P_Mail__P_Button__P_AllGet"},
        {UI__P_Mail__P_Button__P_AllDel, "UI__P_Mail__P_Button__P_AllDel"},
        {UI__P_Mail__P_Button__P_individual, "UI__P_Mail__P_Button__P_individual"},
        {UI__P_Mail__P_Button__P_BangPa, "UI__P_Mail__P_Button__P_BangPa"},
        {UI__P_Mail__P_Button__P_OtherBangPa, "UI__P_Mail__P_Button__P_OtherBangPa"},
        {UI__P_Mail__P_Button__P_Send, "UI__P_Mail__P_Button__P_Send"},
        {UI__P_Mail__P_Button__P_Del, "UI__P_Mail__P_Button__P_Del"},
        {UI__P_Mail__P_Button__P_Reply, "UI__P_Mail__P_Button__P_Reply"},
        {UI__P_Mail__P_Button__P_Block, "UI__P_Mail__P_Button__P_Block"},
        {UI__P_Mail__P_Button__P_Back, "UI__P_Mail__P_Button__P_Back"},
        {UI__P_Mail__P_Letter__P_Recipient, "UI__P_Mail__P_Letter__P_Recipient"},
        {UI__P_Mail__P_Letter__P_Sender, "UI__P_Mail__P_Letter__P_Sender"},
        {UI__P_Mail__P_Letter__P_Title, "UI__P_Mail__P_Letter__P_Title"},
        {UI__P_Mail__P_Letter__P_Con, "UI__P_Mail__P_Letter__P_Con"},
        {UI__P_PVP__P_ToRevenge____NoneAcces, "UI__P_PVP__P_ToRevenge____NoneAcces"},
        {UI__P_PVP__P_ToRevenge____NoChance, "UI__P_PVP__P_ToRevenge____NoChance"},
        {UI__P_PVP__P_ToRevenge____NoWarpArea____Enemy, "UI__P_PVP__P_ToRevenge____NoWarpArea____Enemy"},
        {UI__P_PVP__P_Die____FormWho, "UI__P_PVP__P_Die____FormWho"}};
    // Many names here begin with another complete name, so lookups need full equality.
    // UI__P_CHARINFO__P_MYEONGHO____NAME____1 starts the names ending in 10 to 13, and
    // UI__P_CHARINFO__P_CRITICALDAMAGE starts its own __PER_ companion. This is the longest table
    // in the file, so a caller doing repeated linear searches may want to keep its own index.
    return members;
}

// Max is listed like an ordinary member. A loop over this result therefore makes five passes, not
// four, and code that wants just the first four kinds must skip Max itself.
EnumMembers MembersOf(LocalizeType) {
    using enum LocalizeType;
    // The using declaration above makes short names such as Item and NPC usable without a
    // qualifier, but only inside this function. There they also hide anything of the same name
    // declared outside.
    static constexpr EnumMember members[] = {
        {Item, "Item"}, {NPC, "NPC"}, {GachaRate, "GachaRate"}, {ETC, "ETC"}, {Max, "Max"}};
    return members;
}

// None has its own row, so the text "None" is a successful lookup. Callers should keep that result
// apart from the case where no row matches.
EnumMembers MembersOf(SocialLoginType) {
    using enum SocialLoginType;
    // The texts are case-sensitive data: "FaceBook" has a capital B, and a stored or received
    // "Facebook" would not equal it.
    static constexpr EnumMember members[] = {{None, "None"},   {Google, "Google"}, {FaceBook, "FaceBook"},
                                             {Apple, "Apple"}, {Guest, "Guest"},   {Email, "Email"}};
    return members;
}

// The rows name atlases but do not load them or hold a reference to them. LoginAtlas is an
// enumerator of LoginAtlasType, so its text is "LoginAtlas", without the Type ending.
EnumMembers MembersOf(LoginAtlasType) {
    using enum LoginAtlasType;
    static constexpr EnumMember members[] = {{CommonAtlas, "CommonAtlas"},
                                             {PictureUIAtlas, "PictureUIAtlas"},
                                             {CharBGAtlas, "CharBGAtlas"},
                                             {LoginAtlas, "LoginAtlas"}};
    return members;
}

// The two rows carry names alone; no duration or direction is attached to Slide or DropDown.
EnumMembers MembersOf(enum_FadeOut) {
    using enum enum_FadeOut;
    static constexpr EnumMember members[] = {{Slide, "Slide"}, {DropDown, "DropDown"}};
    return members;
}

// The number of buttons is spelled as a word inside the name. A caller cannot parse a digit from
// "TwoBtn" and should branch on the enumerator instead.
EnumMembers MembersOf(enum_BtnType) {
    using enum enum_BtnType;
    static constexpr EnumMember members[] = {{NoBtn, "NoBtn"}, {OneBtn, "OneBtn"}, {TwoBtn, "TwoBtn"}};
    return members;
}

// ServerType and enum_SERVER_IP are unrelated to the compiler, although both concern servers.
// Passing a ServerType gives these three rows, and passing an enum_SERVER_IP gives the eight rows
// of the other overload.
EnumMembers MembersOf(ServerType) {
    using enum ServerType;
    static constexpr EnumMember members[] = {
        {Referral_Server, "Referral_Server"}, {All_Server, "All_Server"}, {MyCharacter_Server, "MyCharacter_Server"}};
    return members;
}

// The seven names are identifiers in capitals. Exact comparison accepts "SWORDMAN" and rejects
// "Swordman", so normalise outside input before searching.
EnumMembers MembersOf(SelectedJob) {
    using enum SelectedJob;
    static constexpr EnumMember members[] = {{SWORDMAN, "SWORDMAN"}, {ARCHER, "ARCHER"}, {MAGICIAN, "MAGICIAN"},
                                             {MONK, "MONK"},         {DOCTOR, "DOCTOR"}, {FIGHTER, "FIGHTER"},
                                             {GUNNER, "GUNNER"}};
    return members;
}

// LoginBefore and LoginAfter share their first five letters, so shortened text is not enough to
// tell them apart.
EnumMembers MembersOf(SecurityType) {
    using enum SecurityType;
    static constexpr EnumMember members[] = {
        {LoginBefore, "LoginBefore"}, {LoginAfter, "LoginAfter"}, {GameScene, "GameScene"}};
    return members;
}

// The texts are words, not numerals: Second gives "Second", never "2".
EnumMembers MembersOf(SecurityConfirm_Type) {
    using enum SecurityConfirm_Type;
    static constexpr EnumMember members[] = {{First, "First"}, {Second, "Second"}, {Third, "Third"}};
    return members;
}
