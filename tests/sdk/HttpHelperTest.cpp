/*
 * Sends requests through QueltoHttpHelper to a test server and compares both what the server was
 * asked and what the callbacks were given. The answers land in `got`, and `waitFor` holds a test
 * until enough of them have come.
 */
#include "sdk/core/reports/QueltoHttpHelper.h"
#include "tests/support/Game.h"
#include "tests/support/WebServer.h"

using namespace Quelto;

struct HttpHelperTest : GameTest {
    HttpHelperTest()
    {
        server.answer = [](const WebServer::Asked& asked) -> WebServer::Answer {
            return { asked.path == "/none" ? 204 : 200, "hello", {}, asked.path == "/hangs" };
        };
    }
    QueltoHttpHelper::Answered take()
    {
        // Makes a null text visible, so that a failure can't be mistaken for an empty answer.
        return [this](const QString& text) { got << (text.isNull() ? "null" : text); };
    }
    QueltoHttpHelper& helper = QueltoHttpHelper::Instance();
    WebServer server;
    QStringList got;
};

TEST_F(HttpHelperTest, SendsFormsAndPages)
{
    // Bytes without form fields don't turn the request into a post: the server sees a GET. Waiting
    // after each request keeps `server.asked` in the order of sending.
    helper.MakeRequest(server.address("/0"), take(), {}, "bytes");
    ASSERT_TRUE(waitFor([&] { return got.size() == 1; }));
    helper.MakeRequest(server.address("/1"), take(), { { "a b", "c&d" }, { "left out", "" } });
    ASSERT_TRUE(waitFor([&] { return got.size() == 2; }));
    helper.MakeRequest(server.address("/2"), take(), { { "ü \"", "vantorel" } }, "by\r\ntes");
    ASSERT_TRUE(waitFor([&] { return got.size() == 3; }));
    loop().startSteps(&helper, [this] {
        return helper.GetRequest(server.address("/3"), { { "a", "b&c=ü" } }, take());
    });
    ASSERT_TRUE(waitFor([&] { return got.size() == 4; }));

    EXPECT_EQ(got, QStringList({ "hello", "hello", "hello", "hello" }));
    EXPECT_EQ(server.asked[0].method, "GET");
    EXPECT_EQ(server.asked[1].body, "a%20b=c%26d");
    // The field's value is `vantorel`, so the boundary is one digit longer and doesn't occur in
    // the content.
    EXPECT_EQ(server.asked[2].headers["content-type"], "multipart/form-data; boundary=vantorel8");
    EXPECT_EQ(server.asked[2].body,
        "--vantorel8\r\nContent-Disposition: form-data; name=\"ü %22\"\r\n\r\nvantorel\r\n"
        "--vantorel8\r\nContent-Disposition: form-data; name=\"file\"; filename=\"file.dat\"\r\n"
        "Content-Type: application/octet-stream\r\n\r\nby\r\ntes\r\n--vantorel8--\r\n");
    EXPECT_EQ(server.asked[3].path, "/3?a=b%26c%3D%C3%BC");
}

TEST_F(HttpHelperTest, FourAtATimeAndEveryFailureIsNull)
{
    helper.MakeRequest("", take());
    EXPECT_EQ(got, QStringList("null"));
    for (const char* path : { "/hangs", "/hangs", "/hangs", "/none", "/last" })
        helper.MakeRequest(server.address(path), take(), {}, {}, 2);
    // Five were made but four count: the fifth, /last, has to wait until /none ends and frees a
    // place.
    EXPECT_EQ(helper.GetCurTotalRequestCount(), 4);
    ASSERT_TRUE(waitFor([&] { return got.size() == 3; }));
    EXPECT_EQ(got, QStringList({ "null", "null", "hello" }));
    run(3);
    // The three from before plus the three hanging ones, which have ended by now and given up
    // their places.
    EXPECT_EQ(got.size(), 6);
    EXPECT_EQ(helper.GetCurTotalRequestCount(), 0);
}
