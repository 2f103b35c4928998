// The book of fights as the server has sent it last: the player's kills and deaths, and what is said in his name after
// a fight. Both windows with the book, the newer and the older one, show it.
#pragma once

#include "engine/Containers.h"
#include "protocol/Structures.h"

enum class PCJob : int32_t;
enum class PCPartisan_2914K : int32_t;
struct KillingBookRecord_New;
struct SP_KillingBook_List;

struct KillRecord {
    explicit KillRecord(const KillingBookRecord_New& record);

    bool bIsCanKill = false;                // see WasKilled
    bool bisCanUseFuntion = false;          // the player hasn't answered it yet
    bool iAssist = false, iAssasin = false; // he only helped with the kill; the attack was an ambush
    // The opponent:
    PCJob iKillerJob{};
    PCPartisan_2914K e_Partisan{};
    std::string strName, strMunpaName;
    stMunpaSymbolInfo _TargetMunpaSimbolInfo;
    uint32_t TargetUnique = 0;

    uint32_t uPKTime = 0; // server time
    int iPKPoint = 0;     // how much the player's points for killing changed

    bool WasKilled() const { return bIsCanKill; } // true: the player was killed; false: he has killed
    bool CanBeAnswered(int reply) const;          // now, in that way: a KillReply
};

struct FightRecords {
    using Page = List<std::shared_ptr<KillRecord>>;
    Dictionary<uint32_t, Page> dic_killRecordPage; // the pages that have come since the newest were asked for
    const Page& Newest() const;                    // the first page; empty until it has come
    uint32_t _curPageIdx = 0, _endPageIdx = 0;     // the page that the newer window shows, and the last one there is
    void BeginAnew();                              // the newest page is asked for

    enum FightEnd { AfterWin, AfterLoss };
    struct Sayings {
        uint32_t Switches = 0;            // which of the next two are said; a number of FightWords
        std::array<std::string, 2> After; // by FightEnd
        std::string Mockery;
        Sayings() {} // a defaulted one isn't known yet where Said needs it
        bool SaysAfter(FightEnd end) const;
    };
    std::optional<Sayings> Said; // empty until the server has sent it
    // An empty text leaves what is said as it was.
    void SetMsg(uint32_t onOff, const std::string& win, const std::string& lose, const std::string& monkey);

    void Take(const SP_KillingBook_List& packet); // a page, and what is said
};
