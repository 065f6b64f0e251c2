#include <doctest/doctest.h>

#include "Stage.h"
#include "engine/AssetFile.h"
#include "engine/Log.h"

namespace {
enum class Fruit { Apple, Pear, Plum };

struct BasketConfig {
    bool isOpen = false;
    int count = 1;
    float weight = 1.5f;
    Fruit fruit = Fruit::Apple;
    std::string _label = "none";
    std::vector<int> sizes{0, 0};
    std::vector<std::string> names;
    Vector3 place{0};
    Color color;

    static std::span<const AssetField> Fields() {
        static constexpr AssetField fields[] = {
            Field<&BasketConfig::isOpen>, Field<&BasketConfig::count>,  Field<&BasketConfig::weight>,
            Field<&BasketConfig::fruit>,  Field<&BasketConfig::_label>, Field<&BasketConfig::sizes, 2>,
            Field<&BasketConfig::names>,  Field<&BasketConfig::place>,  Field<&BasketConfig::color>};
        return fields;
    }
};
}  // namespace

TEST_CASE("a designer's file sets the fields of an asset") {
    Stage stage;
    AssetFile file("basket.txt",
                   "# fruit\r\nisOpen = true\r\ncount = 7\nweight = 0.25\nfruit = pear\n_label = a = #b\n"
                   "sizes = 1;2;3\nnames = a;;b\nplace = 1;2.5;-3\ncolor = 1;0.5;0;1\n\n"
                   "[Small]\ncount = 2\n[Large]\n[Small]\nfruit = 2\n");
    BasketConfig basket;
    file.Load(basket);
    const char* expected[] = {"true",  "7",    "0.25",     "Pear",     "a = #b",
                              "1;2;3", "a;;b", "1;2.5;-3", "1;0.5;0;1"};
    for (size_t i = 0; i < std::size(expected); i++)
        CHECK(BasketConfig::Fields()[i].read(&basket) == expected[i]);

    auto small = file.LoadList<BasketConfig>("Small");
    REQUIRE(small.size() == 2);
    CHECK(small[0].count == 2);
    CHECK(small[1].fruit == Fruit::Plum);
    CHECK(Log::ErrorCount() == 0);
    CHECK(AnyAsset("basket", basket).Find("fruit")->choices.size() == 3);
}

TEST_CASE("a mistake is named with its line and leaves the default") {
    struct {
        const char *line, *complaint;
    } cases[] = {
        {"count = many", "basket.txt:2: \"many\" doesn't fit the field \"count\""},
        {"cuont = 3", "basket.txt:2: there is no field \"cuont\""},
        {"fruit = 3", "doesn't fit"},
        {"sizes = 1;x", "doesn't fit"},
        {"sizes = 1", "doesn't fit"},
        {"place = 1;2", "doesn't fit"},
        {"count 3", "basket.txt:2: \"count 3\" is neither"},
        {"[Smoll]", "basket.txt:2: the game knows no section [Smoll]"},
    };
    for (auto& c : cases) {
        CAPTURE(c.line);
        Stage stage;
        BasketConfig basket;
        {
            AssetFile file("basket.txt", std::string("weight = 2\n") + c.line);
            file.Load(basket);
            CHECK(file.LoadList<BasketConfig>("Small").empty());
        }
        CHECK(Log::Contains(c.complaint));
        CHECK(basket.weight == 2);
        CHECK(basket.count == 1);
        CHECK(basket.sizes.size() == 2);
    }
    Stage stage;
    AssetFile("config/none.txt");
    CHECK(Log::Contains("config/none.txt: can't be read"));
}
