/*
 * Checks web requests against a small test server, and the packing of bytes with gzip. A test sets
 * server.answer to decide the reply and then goes through ask(), which turns the later callback
 * into a plain return value.
 */
#include "engine/data/Http.h"
#include "engine/data/Gzip.h"
#include "tests/support/Game.h"
#include "tests/support/WebServer.h"

struct HttpTest : GameTest {
    HttpAnswer ask(HttpRequest request)
    {
        std::optional<HttpAnswer> got;
        sendRequest(request, nullptr, [&](const HttpAnswer& answer) { got = answer; });
        EXPECT_FALSE(got) << "answers come later";
        // Runs on until the callback has come. If it doesn't, value_or() gives an empty answer, so
        // the test fails on its checks rather than by reading an empty optional.
        EXPECT_TRUE(waitFor([&] { return got.has_value(); }));
        return got.value_or(HttpAnswer());
    }
    WebServer server;
};

TEST_F(HttpTest, AnswersComeWithStatusHeadersAndBody)
{
    server.answer = [](const WebServer::Asked& asked) -> WebServer::Answer {
        return { asked.method == "POST" ? 200 : 404, "got " + asked.body, { "ETag: \"5\"" } };
    };
    const auto posted = ask({ server.address("/a?b=c"), HttpRequest::Post, "x=1", "text/plain" });
    EXPECT_TRUE(posted.isGood()) << posted.fault.toStdString();
    EXPECT_EQ(posted.body, "got x=1");
    // Sent as ETag but found in lower case, so look up header names that way.
    EXPECT_EQ(posted.headers["etag"], "\"5\"");
    EXPECT_EQ(server.asked[0].path, "/a?b=c");
    EXPECT_EQ(server.asked[0].headers["content-type"], "text/plain");
    EXPECT_EQ(ask({ server.address() }).status, 404);
}

TEST_F(HttpTest, WhatGoesWrongIsSaid)
{
    server.answer = [](const WebServer::Asked& asked) -> WebServer::Answer {
        return { 200, QByteArray(100'000, 'x'), {}, asked.path == "/hangs" };
    };
    EXPECT_EQ(ask({ "file:///etc/hostname" }).fault, "no web address: file:///etc/hostname");
    EXPECT_EQ(ask({ .url = server.address("/hangs"), .timeout = .2 }).fault, "no answer within 0.2 s");
    EXPECT_EQ(ask({ .url = server.address(), .largest = 1000 }).fault, "the answer is too long");
    // Taken before the server closes, so that the request goes to an address where nobody listens
    // any more.
    const QString nobody = server.address();
    server.close();
    EXPECT_NE(ask({ nobody }).fault, "");
}

TEST_F(HttpTest, PackedBytesComeBackUnlessDamagedOrTooLong)
{
    const QByteArray text = QByteArray("river ").repeated(20'000), packed = gzip(text);
    EXPECT_LT(packed.size(), 2000);
    EXPECT_EQ(gunzip(packed, text.size()), text);
    // The limit itself is still allowed: the 120,000 bytes pass at 120,000 and are refused at
    // 119,999.
    EXPECT_FALSE(gunzip(packed, text.size() - 1));
    EXPECT_FALSE(gunzip(packed.left(packed.size() / 2), 1'000'000));
    EXPECT_FALSE(gunzip("no gzip at all", 1'000'000));
}
