// A line of the chat as the window manager stores it (ChatLines).
#pragma once

#include "engine/Standard.h"

enum class enum_ChatType : int32_t;

class Data_Chat {
public:
    static constexpr int Sent = 0, Received = 1;

    enum_ChatType iType{};    // its channel
    int isendOfRecv = Sent;   // for whispers: Sent or Received
    int iPcindex = 0;         // the model of the author
    bool _IsVillain = false;  // the author has the mark of a villain
    float fChatAddHeight = 0; // the height of its row in the chat window
    std::string strTime;      // "HH:mm"
    std::string strName;
    std::string strChat;              // the text with the tag for its channel's colour
    uint32_t ui32CharFieldUnique = 0; // the author's number in the field; 0: there is no author
    uint32_t _ui32HrfUnique = 0;      // the key of the link in the line; 0: none

    // The whole line as one text, as the main screen and the older chat show it; the newer one has a column for each of
    // its parts. start: the channel's name, and the colour of what follows.
    struct Line {
        std::string Text;
        size_t NameAt; // where the writer's name begins in it, in bytes
    };
    Line LineText(const std::string& start) const;
    std::string WriterName() const; // how all windows name him, in lines of this channel
    std::string WriterText() const; // "[홍길동] ", where his words follow in the same text; empty if there is no author
    std::string LinkText() const; // the link as it is shown before the text; empty if the line shows none
};
