#include <doctest/doctest.h>

#include "engine/formats/Json.h"
#include "engine/formats/Packing.h"
#include "engine/formats/Xml.h"

TEST_CASE("JSON keeps its order and its letters") {
    Json order;
    order.Set("orderId", "7\"\\").Set("price", 600).Set("rate", 0.1f).Set("名", "病房").Set("none", Json());
    order.Set("items", Json().Add(true).Add(INT64_MAX)).Set("price", 5);
    std::string text =
        R"({"orderId":"7\"\\","price":5,"rate":0.1,"名":"病房","none":null,"items":[true,9223372036854775807]})";
    CHECK(order.Write() == text);
    CHECK(Json::Parse(text)->Write() == text);
    CHECK(Json().Set("a", 1).Write(Json::Layout::Indented) == "{\n  \"a\": 1\n}");
    // Written twice, as a text within a text
    CHECK(Json::Parse(Json::Parse(Json(text).Write())->AsText())->Write() == text);
    CHECK(Json("\xff").Write() == "\"\uFFFD\"");
}

TEST_CASE("what JSON lacks reads as the default") {
    Json answer = Json::Parse(R"({"code":200,"list":[{"id":"a"}],"far":1e99,"ok":true,"half":2.5})").value();
    struct {
        const char* path;
        int whole;
        const char* text;
    } cases[] = {
        {"code", 200, "200"}, {"list.0.id", 9, "a"}, {"list.1.id", 9, "-"}, {"list.id", 9, "-"},
        {"far", 9, "1e+99"},  {"ok", 9, "true"},     {"half", 2, "2.5"},    {"list", 9, "-"},
    };
    for (auto& c : cases) {
        CAPTURE(c.path);
        CHECK(answer.At(c.path).AsInt(9) == c.whole);
        CHECK(answer.At(c.path).AsText("-") == c.text);
    }
    for (std::string text : {std::string(), std::string("{"), std::string("{a:1}"), std::string("{} x"),
                             std::string(100000, '[') + std::string(100000, ']')})
        CHECK_FALSE(Json::Parse(text));
}

TEST_CASE("packed texts come back whole or not at all") {
    std::string all;
    for (unsigned i = 0; i < 100000; i++) all += char(i * i >> 3);
    for (const std::string& bytes :
         {std::string(), std::string("a"), std::string("ab"), std::string("abc"), all}) {
        std::string packed = GzipCompress(bytes);
        CHECK(GzipDecompress(packed) == bytes);
        CHECK(Base64Decode(Base64Encode(packed)) == packed);
        CHECK_FALSE(GzipDecompress(packed.substr(0, packed.size() - 5)));
    }
    CHECK_FALSE(GzipDecompress("no gzip"));
    std::string bomb = GzipCompress(std::string(1 << 20, 'x'));
    CHECK_FALSE(GzipDecompress(bomb, 1000));
    CHECK(GzipDecompress(bomb, 1 << 20));

    CHECK(Base64Encode("ab") == "YWI=");
    for (auto broken : {"YWI", "YW=I", "Y===", "YWI= ", "YW\nI=", "===="}) {
        CAPTURE(broken);
        CHECK_FALSE(Base64Decode(broken));
    }
    CHECK(Md5("abc") == "900150983cd24fb0d6963f7d28e17f72");
}

TEST_CASE("XML is read by path and by name, and nothing outside it") {
    auto root = XmlElement::Parse(
        "<?xml version=\"1.0\"?><root><desktop><key>a &amp; <b>b</b></key></desktop>"
        "<list><fee><id>1</id></fee></list><fee><id>2</id></fee></root>");
    REQUIRE(root);
    CHECK(root->Find("desktop/key")->text == "a & b");
    CHECK_FALSE(root->Find("desktop/none/key"));
    auto fees = root->FindAll("fee");
    REQUIRE(fees.size() == 2);
    CHECK(fees[1]->Find("id")->text == "2");

    auto sly = XmlElement::Parse("<!DOCTYPE r [<!ENTITY f SYSTEM \"file:///etc/hostname\">]><r>&f;</r>");
    CHECK((!sly || sly->text == "&f;"));
    CHECK_FALSE(XmlElement::Parse("<a><b></a>"));
    CHECK_FALSE(XmlElement::Parse("plain"));
}
