/*
 * Turns a letter into the two records that the client knows, a mail with gifts and a note with a
 * title, and into JSON for saving. Write and Read are a pair: a field must be in both, under the
 * same name, to survive.
 */
#include "server/Letter.h"

#include "protocol/Social.h"

namespace Server {

Mail Letter::MailRecord() const {
    Mail record;
    record.m_MailUnique = Id;
    record.m_wszSendName = From;
    record.m_wszComment = Text;
    record.m_dwLimitTime = EndsAt;
    // Stops at the end of the gifts or of the record's slots, whichever comes first. Gifts beyond
    // the slots stay in the letter but aren't shown.
    for (int i = 0; i < Gifts.Count() && record.m_byType.Has(i); i++) {
        record.m_byType[i] = static_cast<uint8_t>(Gifts[i].Kind);
        record.m_dwVar1[i] = Gifts[i].Value;
        record.m_dwVar2[i] = static_cast<uint32_t>(Gifts[i].Count);
    }
    return record;
}

NoteList Letter::NoteRecord() const {
    NoteList record;
    record.m_NoteUnique = Id;
    record.m_wszSendName = From;
    record.m_wszTitle = Title;
    record.m_wszComment = Text;
    record.m_dwLimitTime = EndsAt;
    record.m_byRead = IsRead;
    return record;
}

Json Letter::Write() const {
    std::vector<Json> gifts;
    // Gifts have no names for their fields, so Read depends on this order: kind, value, count.
    for (const Gift& gift : Gifts) gifts.push_back(Json::Array({gift.Kind, gift.Value, gift.Count}));
    return Json::Object({{"id", Id},
                         {"from", From},
                         {"title", Title},
                         {"text", Text},
                         {"endsAt", EndsAt},
                         {"read", IsRead},
                         {"gifts", Json::Array(gifts)}});
}

Letter Letter::Read(const Json& from) {
    Letter letter;
    letter.Id = static_cast<uint32_t>(from["id"].Long());
    letter.From = from["from"].Text();
    letter.Title = from["title"].Text();
    letter.Text = from["text"].Text();
    letter.EndsAt = static_cast<uint32_t>(from["endsAt"].Long());
    letter.IsRead = from["read"].Bool();
    for (int i = 0; i < from["gifts"].Count(); i++) {
        Json gift = from["gifts"][i];
        letter.Gifts.Add({gift[0].Int(), gift[1].Long(), gift[2].Int()});
    }
    return letter;
}

} // namespace Server
