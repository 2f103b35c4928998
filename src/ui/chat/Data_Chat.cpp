#include "ui/chat/Data_Chat.h"

#include "game/texts/PlayerText.h"
#include "protocol/enums/Social.h"
#include "ui/chat/Chat_Hrf_Data.h"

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
