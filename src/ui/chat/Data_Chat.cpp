#include "ui/chat/Data_Chat.h"

#include "engine/Log.h"
#include "game/texts/PlayerText.h"
#include "protocol/enums/Social.h"
#include "ui/chat/Chat_Hrf_Data.h"

#include <deque>

int Data_Chat::Data_Chat_KeyNum = std::numeric_limits<int>::min();

static std::map<enum_ChatType, std::deque<int>> Dic_TypeCount;

Data_Chat::Line Data_Chat::LineText(const std::string& start) const {
    const std::string link = LinkText();
    return {.Text = start + WriterText() + (link.empty() ? "" : link + " ") + strChat + "</color>",
            .NameAt = start.size()};
}
std::string Data_Chat::WriterName() const {
    return PlayerText(strName);
}
std::string Data_Chat::WriterText() const {
    return strName.empty() ? "" : "[" + WriterName() + "] ";
}
std::string Data_Chat::LinkText() const {
    return iType == enum_ChatType::System ? "" : Chat_Hrf_Data::ScreenStringOf(_ui32HrfUnique);
}

void Data_Chat::OnAddChatType(enum_ChatType i32Type, int NewChatKey) {
    Dic_TypeCount[i32Type].push_back(NewChatKey);
}

int Data_Chat::OnDequeChatType(enum_ChatType i32Type) {
    auto keys = Dic_TypeCount.find(i32Type);
    if (keys == Dic_TypeCount.end()) return -1;
    if (keys->second.empty()) {
        Log::Error("채팅 타입별 개수가 0개 이하다 ? {}", ToInt(i32Type));
        return -1;
    }
    int oldest = keys->second.front();
    keys->second.pop_front();
    return oldest;
}

int Data_Chat::GetCount_ChatType(enum_ChatType i32Type) {
    auto keys = Dic_TypeCount.find(i32Type);
    return keys == Dic_TypeCount.end() ? 0 : static_cast<int>(keys->second.size());
}
