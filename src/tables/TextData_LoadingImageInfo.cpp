/*
 * Reads the names of loading pictures and groups them by episode, so that one lookup gives all
 * pictures of an episode.
 */
#include "tables/TextData_LoadingImageInfo.h"

#include "tables/TableReader.h"

TextData_LoadingImageInfo& TextDataHolder::GetTextData_LoadingImageInfo() {
    return Held<TextData_LoadingImageInfo>();
}
static const TableResource loadingImageInfo("Harvolen_LoadingImageInfo", TextDataHolder::GetTextData_LoadingImageInfo,
                                            &TextData_LoadingImageInfo::ReadTextData);

bool TextData_LoadingImageInfo::ReadTextData(std::string_view text) {
    m_dicTextData_LoadingImageInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // Reading starts at column 1, because the row's number in column 0 isn't kept.
        enum Column { Picture = 1 };
        auto* picture = NewRow<_TextData_LoadingImageInfo>();
        // Serves only as the key below; the picture itself doesn't store it.
        int episode = 0;
        row.Read(Picture, picture->strPrefabsName, episode);
        m_dicTextData_LoadingImageInfo.Ensure(episode).Add(picture);
    });
}
