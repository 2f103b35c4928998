// The base of tests of letters and notes, and of what the server sends about them.
#pragma once

#include "ui/social/SocialFixture.h"

#include "ItemNumbers.h"
#include "game/state/Mailbox.h"
#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/social/UICon_Mail.h"

class MailFixture : public SocialFixture {
protected:
    static constexpr uint32_t Hour = 3600, Day = 24 * Hour;
    static constexpr int InNoTable = 9999;

    void SetUp() override {
        SocialFixture::SetUp();
        potion.iItem_Index = Potion;
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Set(Potion, &potion);
    }
    static uint32_t Now() { return Game().GetTImestampNowRealTime(); }
    void JoinClan(const std::string& name) {
        me->munpaInfo = std::make_shared<MunpaInfo>();
        me->munpaInfo->MunpaUnique = 4;
        me->munpaInfo->MunpaName = name;
    }
    UICon_Mail& Open() {
        manager->UIOpen(enum_UICon::UICon_Mail);
        App::RunFrames(5);
        return *manager->Find<UICon_Mail>(enum_UICon::UICon_Mail);
    }
    // Each list can only be asked for every few seconds.
    static void WaitToAskAgain() { Pass(4, 0.1); }

    // The server sends letters with the numbers from 1 on. Each has coins, a potion, and an unknown item.
    void ReceiveMails(int count, uint32_t limit = Now() + 2 * Day) {
        SP_Mail_List list;
        for (int i = 0; i < count; ++i) {
            Mail& mail = list.m_MailList[i];
            mail.m_MailUnique = i + 1;
            mail.m_wszSendName = fmt::format("보낸이{}", i + 1);
            mail.m_dwLimitTime = limit;
            mail.m_byType[0] = static_cast<uint8_t>(enum_CoinType::Coin);
            mail.m_dwVar1[0] = 500;
            mail.m_byType[2] = mail.m_byType[3] = static_cast<uint8_t>(enum_CoinType::Item);
            mail.m_dwVar1[2] = Potion;
            mail.m_dwVar1[3] = InNoTable;
        }
        Arrives(list);
    }
    // The server sends notes with the numbers from 1 on. The first one was read already.
    void ReceiveNotes(int count) {
        SP_Note_List list;
        for (int i = 0; i < count; ++i) {
            NoteList& note = list.m_NoteList[i];
            note.m_NoteUnique = i + 1;
            note.m_wszComment = "안녕\n하세요";
            note.m_wszSendName = "임꺽정";
            note.m_wszTitle = fmt::format("제목{}", i + 1);
            note.m_dwLimitTime = Now() + 30 * Day;
            note.m_byRead = i == 0;
        }
        Arrives(list);
    }
    void AnswerMail(int type, int result = SUCCESS) {
        SP_Mail answer;
        answer.m_iType = type;
        answer.m_iResult = result;
        Arrives(answer);
    }
    UICon_Mail& OpenNotes(int count) {
        UICon_Mail& window = Open();
        window.ClickTab(MailTab::Note);
        ReceiveNotes(count);
        Forget();
        return window;
    }
    static void ReadNote(int unique, int result = SUCCESS) {
        SP_Note_Read answer;
        answer.m_iResult = result;
        answer.m_NoteUnique = unique;
        answer.m_wszComment = "전체 내용";
        Arrives(answer);
    }

    _TextData_ItemInfo_New potion;
};
