/*
 * Checks the way of a model from its text to a baked file: where parts and faces end up, which
 * message each mistake gives, what is made for a name without a file, and what baking keeps and
 * drops. Most tests read a short text given in place; two go through the files in content, so
 * their outcome depends on what is there.
 */
#include "engine/draw/Model.h"

#include <gtest/gtest.h>

#include "engine/content/Content.h"
#include "engine/draw/ModelBaker.h"

using namespace engine;

TEST(Model, PartsStandWhereTheyTurn) {
    // Read at level 2, so "1/3" means a height of 3 here; at level 1 it would be the first number.
    Ref<Model> model = Model::Read(
        "box wall 2 1/3 2 bevel 0\npart arm at 0 2 0\n box red 1 1 1 at 0 0 1\n part hand at 0 0 2\n  ball skin 0.2\n "
        "end\nend",
        "m", 2);
    ASSERT_EQ(model->parts.Count(), 3);
    EXPECT_EQ(model->levels, 2);
    EXPECT_EQ(model->parts[0].mesh->GetBounds().Max(), (Vector3{1, 3, 1}));
    EXPECT_EQ(model->parts[1].position, (Vector3{0, 2, 0}));
    EXPECT_EQ(model->parts[2].parent, 1);
    // The arm adds nothing to z, the hand stands at 2 and the ball of width 0.2 reaches 0.1
    // further, which makes 2.1.
    EXPECT_NEAR(model->bounds.Max().z, 2.1f, 0.01f);
}

// A mirrored shape must not show its inside.
TEST(Model, FacesLookOutward) {
    Ref<Model> model = Model::Read("mirror xz\n box wall 1 1 1 at 2 0 2\nend\nround red 1 1\nroof tile 2 1 2", "m");
    const Mesh& mesh = *model->parts[0].mesh;
    for (size_t i = 0; i + 2 < mesh.indices.size(); i += 3) {
        const Vertex &a = mesh.vertices[mesh.indices[i]], &b = mesh.vertices[mesh.indices[i + 1]],
                     &c = mesh.vertices[mesh.indices[i + 2]];
        // The order of the corners has to agree with the normal. Mirroring in one axis reverses
        // that order, so a builder that flips only positions fails here.
        ASSERT_GT(Dot(Cross(b.position - a.position, c.position - a.position), a.normal), 0);
    }
    float distance = 0;
    // The ray starts at height 5 over the copy that the mirror puts at -2, -2. The box is 1 high,
    // so the hit comes after 4.
    ASSERT_TRUE(mesh.Hit({{-2, 5, -2}, Vector3::Down}, distance));
    EXPECT_NEAR(distance, 4, 0.001f);
}

TEST(Model, MistakesAreToldWithTheirLine) {
    // Lines count from 1 and include comment lines. A block left open is reported where it begins,
    // not where the text ends.
    const struct {
        const char *text, *error;
    } cases[] = {
        {"box wall 1 1 1\nbox wal 1 1 1", "m:2: unknown colour \"wal\""},
        {"boxx wall 1", "m:1: unknown shape \"boxx\""},
        {"// nothing\nbox wall 1 1", "m:2: \"box\" wants 3 numbers after the colour, not 2"},
        {"box wall 1 1 1 att 2", "m:1: unknown word \"att\""},
        {"box wall 1 1 1 at 2 x 1", "m:1: \"x\" should be a number from -1000 to 1000"},
        {"repeat 3\nbox wall 1 1 1", "m:1: the block \"repeat\" has no \"end\""},
        {"end", "m:1: \"end\" without a block"},
        {"define a\na\nend\na", "m:2: shapes call each other without end"},
        {"box wall 1 1 1 at 1", "m:1: \"at\" wants three numbers"},
        {"use ../secrets", "m:1: \"use\" wants the name of a model file"},
    };
    for (auto& each : cases) {
        try {
            Model::Read(each.text, "m");
            // Reached only when the reader accepted a text that it had to refuse.
            ADD_FAILURE() << each.text;
        } catch (const Error& error) {
            EXPECT_STREQ(error.what(), each.error);
        }
    }
}

// What nobody has built yet is seen, and the game goes on.
TEST(Model, AMissingOneIsABoxAndAWarning) {
    Log::Capture log;
    EXPECT_GT(Model::Get("not-built-yet_2")->bounds.Size().y, 1);
    EXPECT_TRUE(log.Has("not-built-yet"));
}

TEST(Model, EverythingInContentCanBeRead) {
    for (const std::string& file : Content::Files("models", ".model")) {
        // Takes off "models/" (7 letters) and ".model" (6): "models/wall.model" has 17 letters,
        // and 17 - 13 leaves the 4 of "wall".
        std::string name = file.substr(7, file.size() - 13);
        if (name == "palette" || name == "kit") continue;
        // The first read replaces `last` with the number of levels the model has, so the loop
        // finds its own end.
        for (int level = 1, last = 1; level <= last; level++)
            EXPECT_NO_THROW(last = Model::Get(name, level)->levels) << file;
    }
}

TEST(Model, BakedOnesLoseOnlyWhatNobodySees) {
    // A plate, a house on it that leaves a narrow rim free, a chest inside the house, a ball beside it.
    BakedModel model = BakedModel::Bake(
        "box stone 4 0.2 4 bevel 0\nbox wall 3.8 2 3.8 at 0 0.2 0 bevel 0\nbox red 1 1 1 at 0 0.2 0\nball gold 1 at 3 "
        "0 0",
        "models/wall.model", 1, BakedModel::Effort::All);
    const auto& shapes = model.parts[0].shapes;
    ASSERT_GE(shapes.size(), 3u);
    auto has = [](const BakedModel::Shape& shape, auto test) {
        return std::any_of(shape.vertices.begin(), shape.vertices.end(), test);
    };
    for (size_t i = 0; i < shapes.size(); i++) {
        // The rim is (4 - 3.8) / 2 = 0.1 wide, and every simpler shape has to keep it.
        EXPECT_TRUE(has(shapes[i], [](const Vertex& v) { return v.position.y == 0.2f && v.normal.y > 0.9f; })) << i;
        EXPECT_FALSE(has(shapes[i], [](const Vertex& v) { return v.color.r > 2 * v.color.g; })) << i;  // the chest
        // Shapes run from fine to coarse: each must have fewer indices than the one before, and
        // the first fewer than 10000.
        EXPECT_LT(shapes[i].indices.size(), i ? shapes[i - 1].indices.size() : 10000u);
    }

    std::string file = model.Write();
    BakedModel read = BakedModel::Read(file);
    EXPECT_TRUE(read.IsFresh());
    ASSERT_EQ(read.parts[0].shapes.size(), shapes.size());
    EXPECT_EQ(read.parts[0].shapes[1].indices, shapes[1].indices);
    // Positions may lose a little in the file, hence the tolerance, while the indices above must
    // match exactly.
    for (size_t i = 0; i < shapes[0].vertices.size(); i++)
        ASSERT_LT(Distance(read.parts[0].shapes[0].vertices[i].position, shapes[0].vertices[i].position), 0.001f);
    // A file cut off anywhere, even by its last byte, must throw instead of giving half a model.
    for (size_t length : {size_t(0), size_t(3), file.size() / 2, file.size() - 1})
        EXPECT_THROW(BakedModel::Read(std::string_view(file).substr(0, length)), Error) << length;
}

// Fails when baking changed and `Recipe` in ModelFile.cpp did not.
TEST(Model, ReadyOnesAreAsTheyWouldBeBakedNow) {
    std::string file = BakedModel::FileOf("wall", 3);
    if (!Content::Has(file)) GTEST_SKIP() << "build velmo-pack first";
    BakedModel ready = BakedModel::Read(Content::ReadText(file));
    if (!ready.IsFresh()) GTEST_SKIP() << "it is older than its text";
    std::string text = "models/wall.model";
    // Compares the whole file byte for byte, so baking the same text twice must give the same
    // result.
    EXPECT_TRUE(BakedModel::Bake(Content::ReadText(text), text, 3, BakedModel::Effort::All).Write() ==
                Content::ReadText(file));
}
