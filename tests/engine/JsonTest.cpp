// Reading JSON that may lack anything.
#include "engine/Json.h"

#include <gtest/gtest.h>

// Parses small JSON texts and asks the results for numbers, texts and parts. A question without a
// fitting answer yields a fallback or a none value instead of a failure, so lookups can be chained
// without checks in between.
TEST(Json, ValuesAreConvertedOnlyWhereTheyFit) {
    const Json answer = Json::Parse(R"({"result": "3", "big": 3000000000, "on": true, "half": 1.5})");
    EXPECT_EQ(answer["result"].Int(-1), 3);
    // 3000000000 is above 2147483647, the largest int, so the fallback comes back rather than a
    // wrapped number.
    EXPECT_EQ(answer["big"].Int(-1), -1);
    EXPECT_EQ(answer["big"].Long(), 3000000000);
    EXPECT_EQ(answer["big"].Text(), "3000000000");
    EXPECT_EQ(answer["half"].Int(-1), -1);
    EXPECT_EQ(answer["half"].Real(), 1.5);
    EXPECT_TRUE(answer["on"].Bool());
}

TEST(Json, WhatIsMissingCanBeAskedForToo) {
    const Json answer = Json::Parse(R"({"none": null, "list": [{"name": "가"}, null]})");
    EXPECT_FALSE(answer.Has("none"));
    EXPECT_EQ(answer["list"].Count(), 2);
    EXPECT_TRUE(answer["list"][1].IsNone());
    EXPECT_EQ(answer["list"][0]["name"].Text(), "가");
    EXPECT_TRUE(answer["list"][7]["name"]["deeper"].IsNone());
    EXPECT_EQ(answer["missing"].Text("other"), "other");
}

TEST(Json, BrokenTextsAreNone) {
    for (const char* bad : {"", "{", "{\"a\":}", "\xFF"}) EXPECT_TRUE(Json::Parse(bad).IsNone()) << bad;
    EXPECT_TRUE(Json::Parse(std::string(100000, '[')).IsNone()) << "too deep";
}

TEST(Json, APartLivesOnWithoutTheWhole) {
    // The whole is a temporary that dies at the end of this statement, so the part has to keep
    // alive what it still needs.
    const Json part = Json::Parse("[[1, 2]]")[0];
    EXPECT_EQ(part[1].Int(), 2);
}

TEST(Json, IsWrittenInTheOrderOfItsFields) {
    EXPECT_EQ(Json::Object({{"b", 1}, {"a", Json::Array({"x\"", true, 0.5, Json()})}}).Write(),
              R"({"b":1,"a":["x\"",true,0.5,null]})");
}
